/** Where the program finds its parts and keeps its data. */
import { existsSync, renameSync } from 'node:fs';
import { join } from 'node:path';

export interface Parts {
  /** Searched in this order for what the page asks. */
  page: readonly string[];
  /** The page's folder, which also has the tables of languages. */
  web: string;
  /** The window for new versions and notices. */
  update: string;
  bridges: string;
  icon: string;
  /** Holds a picture of the tray for each way of being there. */
  assets: string;
  cloudFile: string;
}

/** The program as it is built: everything lies beside the folder of its own script. */
export function partsOf(built: string): Parts {
  const web = join(built, 'web');
  return {
    page: [web, join(built, 'shared'), join(built, 'renderer')],
    web,
    update: join(built, 'renderer'),
    bridges: join(built, 'main'),
    icon: join(web, 'icon-512.png'),
    assets: join(built, 'assets'),
    cloudFile: join(built, 'cloud.json'),
  };
}

/** Names that earlier versions gave. */
const EARLIER = [
  ['perfil.json', 'prefs.json'],
  ['conta.key', 'account.key'],
  ['midia', 'media'],
] as const;

export function renameEarlier(folder: string): void {
  for (const [from, to] of EARLIER)
    try {
      if (existsSync(join(folder, from)) && !existsSync(join(folder, to)))
        renameSync(join(folder, from), join(folder, to));
    } catch {
      // The next start tries again.
    }
}
