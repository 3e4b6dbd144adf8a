/** The small window for new versions and notices. Its page lives apart from the messenger's and its account. */
import type { UpdateView } from '../../shared/contract/update.ts';
import { lang, tr } from '../../shared/i18n/index.ts';
import type { Platform, Sender } from '../platform/platform.ts';
import type { ShellWindow } from '../platform/window.ts';

const HOME = 'xavo-update://';
const SIZE = { width: 480, height: 300 };
const HEIGHT = { least: 160, most: 760 };
/** How far down the screen it opens. */
const DOWN = 0.18;

interface UpdateWindowOptions {
  platform: Platform;
  bridge: string;
  /** The page asks something. */
  answer(name: string, argument: unknown): unknown;
  closed(): void;
}

export class UpdateWindow {
  readonly #options: UpdateWindowOptions;
  #window: ShellWindow | null = null;

  constructor(options: UpdateWindowOptions) {
    this.#options = options;
    const { messages } = options.platform;
    const speaks = (from: Sender): boolean => from !== null && from === this.#window;
    messages.ask('lang', (from) => (speaks(from) ? lang : ''));
    messages.invoke('call', async (from, name, args) =>
      speaks(from) && Array.isArray(args) ? (options.answer(String(name), args[0]) ?? null) : null,
    );
  }

  get open(): boolean {
    return this.#window !== null;
  }

  /** `quietly` leaves the focus where somebody may be typing. */
  show(view: UpdateView, quietly: boolean): void {
    if (this.#window) {
      this.send(view);
      this.#window.show(quietly);
      this.#window.raise();
      return;
    }
    const { platform, bridge, closed } = this.#options;
    const work = platform.displays()[0]?.work ?? { x: 0, y: 0, ...SIZE };
    const window = platform.openWindow({
      ...SIZE,
      place: {
        x: Math.round(work.x + (work.width - SIZE.width) / 2),
        y: work.y + Math.round(work.height * DOWN),
      },
      title: tr('Xavo Radovoriz update'),
      background: '#dfe9f7',
      bridge,
      home: HOME,
      hidden: false,
      fixed: true,
      frameless: true,
    });
    this.#window = window;
    window.stayOnTop('floating');
    window.on('ready', () => window.show(quietly));
    window.on('closed', () => {
      if (this.#window !== window) return;
      this.#window = null;
      closed();
    });
    window.load(`${HOME}local/index.html`);
  }

  send(view: UpdateView): void {
    this.#window?.send('event', ['update', view]);
  }

  /** Makes it as high as its page wants to be. */
  fit(wanted: unknown): void {
    const height = Math.min(HEIGHT.most, Math.max(HEIGHT.least, Math.round(Number(wanted)) || 0));
    this.#window?.setContentSize(SIZE.width, height);
  }

  close(): void {
    this.#window?.destroy();
  }
}
