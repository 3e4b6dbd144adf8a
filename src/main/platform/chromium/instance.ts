/** One running instance for each data folder: the first listens in it, later ones leave it their arguments. */
import { createHash } from 'node:crypto';
import { mkdirSync, rmSync } from 'node:fs';
import { connect, createServer, type Socket } from 'node:net';
import { join } from 'node:path';

const REFUSED = 'ending';

function meetingPlace(folder: string): string {
  if (process.platform !== 'win32') return join(folder, 'instance');
  return `\\\\.\\pipe\\xavo-${createHash('sha256').update(folder).digest('hex').slice(0, 32)}`;
}

/** Takes a later start's arguments, or refuses them because this instance is about to end. */
type OnSecond = (args: string[]) => boolean;

/** Answers whether this is the first instance. */
export async function claim(folder: string, args: readonly string[], onSecond: OnSecond): Promise<boolean> {
  const place = meetingPlace(folder);
  try {
    mkdirSync(folder, { recursive: true });
  } catch {
    // Nobody else runs there either; the start tells what is wrong.
    return true;
  }
  // Tried before anything is asked, so that of two starts at the same moment one is the first.
  while (!(await listen(place, onSecond))) {
    const told = await tell(place, args);
    if (told === 'taken') return false;
    if (told === 'nobody') {
      // Left by an instance that was killed.
      rmSync(place, { force: true });
      return listen(place, onSecond);
    }
  }
  return true;
}

function listen(place: string, onSecond: OnSecond): Promise<boolean> {
  return new Promise((resolve) => {
    const server = createServer({ allowHalfOpen: true }, (socket) => hear(socket, onSecond));
    // Any other failure must not keep the program from starting.
    server.once('error', ({ code }: NodeJS.ErrnoException) => resolve(code !== 'EADDRINUSE'));
    server.listen(place, () => resolve(true));
    server.unref();
    // It takes the file along.
    process.once('exit', () => server.close());
  });
}

/** Resolves "refused" only when the instance that refused has ended. */
function tell(place: string, args: readonly string[]): Promise<'taken' | 'refused' | 'nobody'> {
  return new Promise((resolve) => {
    const socket = connect(place);
    let refused = false;
    socket.once('error', () => resolve(refused ? 'refused' : 'nobody'));
    socket.once('connect', () => socket.end(JSON.stringify(args)));
    socket.on('data', () => {
      refused = true;
    });
    // The first instance has taken it once it closes its side too.
    socket.once('close', () => resolve(refused ? 'refused' : 'taken'));
  });
}

function hear(socket: Socket, onSecond: OnSecond): void {
  let text = '';
  socket.setEncoding('utf8').on('data', (part) => (text += part));
  socket.on('error', () => {});
  socket.on('end', () => {
    try {
      const args: unknown = JSON.parse(text);
      // Left open, it tells the later start when this one has ended.
      if (Array.isArray(args) && !onSecond(args.map(String))) return void socket.write(REFUSED);
    } catch {
      // Not one of ours.
    }
    socket.end();
  });
}
