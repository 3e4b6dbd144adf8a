/** The page's side of the web app's worker, which keeps the page for offline use and shows notices. */
import { readRoute } from '../../../shared/core/base/clean.ts';
import { lang, tr } from '../../../shared/i18n/index.ts';
import type { Emit } from './events.ts';
import type { Kind } from './kinds.ts';

interface ServiceOptions {
  kind: Pick<Kind, 'phone' | 'desktop'>;
  emit: Emit;
}

/** What the page tells the worker: its language, and the words of notices in it. */
interface WorkerTexts {
  type: 'lang';
  lang: string;
  body: string;
  call: string;
}

/** Only browsers have the worker, and only in a secure context. */
export function startService({ kind, emit }: ServiceOptions): void {
  if (kind.phone || kind.desktop || !('serviceWorker' in navigator)) return;
  const { serviceWorker } = navigator;
  serviceWorker.addEventListener('message', ({ data }: MessageEvent<{ type?: unknown; route?: unknown }>) => {
    if (data?.type === 'open') emit('open', { route: readRoute(data.route) });
  });

  async function register(): Promise<void> {
    await serviceWorker.register('sw.js', { scope: './' });
    const { active } = await serviceWorker.ready;
    const texts: WorkerTexts = {
      type: 'lang',
      lang,
      body: tr('New message on Xavo'),
      call: tr('Xavo call'),
    };
    active?.postMessage(texts);
  }
  // After the page itself, whose files must not wait for the copies.
  const start = () => void register().catch(() => {});
  if (document.readyState === 'complete') start();
  else window.addEventListener('load', start, { once: true });
}
