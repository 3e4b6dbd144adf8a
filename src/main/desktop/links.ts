/** Links of the program's own scheme, from the system, from a later start or from this one's arguments. */
import type { Program } from '../platform/platform.ts';
import type { MainWindow } from './main-window.ts';

const SCHEME = 'xavo';
const READY_MS = 800;

const isLink = (text: string): boolean => /^xavo:/i.test(text);

export function takeLinks(program: Program, main: MainWindow, register: boolean): { ready(): void } {
  let ready = false;
  const early: (string | undefined)[] = [];
  const open = (url: string | undefined): void => {
    main.show();
    if (url) main.sendWhenLoaded({ type: 'open-url', url });
  };
  const take = (url: string | undefined): void => {
    if (ready) open(url);
    else early.push(url);
  };
  if (register) program.takeLinks(SCHEME);
  program.on('link', (url) => {
    if (isLink(url)) take(url);
  });
  program.on('second', (args) => take(args.find(isLink)));
  return {
    ready() {
      ready = true;
      // On Windows and Linux the system starts the program with the link that was clicked.
      const own = program.args.find(isLink);
      if (own) early.push(own);
      if (early.length > 0) setTimeout(() => early.forEach(open), READY_MS);
    },
  };
}
