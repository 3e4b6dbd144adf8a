/** One running instance for each data folder: the first listens in it, later ones leave it their arguments. */
import { createHash } from 'node:crypto';
import { mkdirSync, rmSync } from 'node:fs';
import { connect, createServer, type Socket } from 'node:net';
import { join } from 'node:path';

function meetingPlace(folder: string): string {
  if (process.platform !== 'win32') return join(folder, 'instance');
  return `\\\\.\\pipe\\xavo-${createHash('sha256').update(folder).digest('hex').slice(0, 32)}`;
}

/** Answers whether this is the first instance. */
export async function claim(
  folder: string,
  args: readonly string[],
  onSecond: (args: string[]) => void,
): Promise<boolean> {
  const place = meetingPlace(folder);
  mkdirSync(folder, { recursive: true });
  // Tried before anything is asked, so that of two starts at the same moment one is the first.
  if (await listen(place, onSecond)) return true;
  if (await tell(place, args)) return false;
  // Left by an instance that was killed.
  rmSync(place, { force: true });
  return listen(place, onSecond);
}

function listen(place: string, onSecond: (args: string[]) => void): Promise<boolean> {
  return new Promise((resolve) => {
    const server = createServer((socket) => hear(socket, onSecond));
    // Any other failure must not keep the program from starting.
    server.once('error', ({ code }: NodeJS.ErrnoException) => resolve(code !== 'EADDRINUSE'));
    server.listen(place, () => resolve(true));
    server.unref();
    // It takes the file along.
    process.once('exit', () => server.close());
  });
}

function tell(place: string, args: readonly string[]): Promise<boolean> {
  return new Promise((resolve) => {
    const socket = connect(place);
    socket.once('error', () => resolve(false));
    socket.once('connect', () => socket.end(JSON.stringify(args)));
    // The first instance has heard it once it closes its side too.
    socket.once('close', (failed) => resolve(!failed));
    socket.resume();
  });
}

function hear(socket: Socket, onSecond: (args: string[]) => void): void {
  let text = '';
  socket.setEncoding('utf8').on('data', (part) => (text += part));
  socket.on('error', () => {});
  socket.on('end', () => {
    try {
      const args: unknown = JSON.parse(text);
      if (Array.isArray(args)) onSecond(args.map(String));
    } catch {
      // Not one of ours.
    }
  });
}
