/** Links of the program's own scheme, from the system, from a later start or from this one's arguments. */
import type { Program } from '../platform/platform.ts';
import type { MainWindow } from './main-window.ts';

const SCHEME = 'xavo';
const READY_MS = 800;

const isLink = (text: string): boolean => /^xavo:/i.test(text);

export function takeLinks(program: Program, main: MainWindow, register: boolean): { ready(): void } {
  let ready = false;
  const early: string[] = [];
  const open = (url: string): void => {
    if (!isLink(url)) return;
    main.show();
    main.sendWhenLoaded({ type: 'open-url', url });
  };
  if (register) program.takeLinks(SCHEME);
  program.on('link', (url) => {
    if (ready) open(url);
    else early.push(url);
  });
  program.on('second', (args) => {
    if (!ready) early.push(...args.filter(isLink).slice(0, 1));
    else {
      const link = args.find(isLink);
      if (link) open(link);
      else main.show();
    }
  });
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
