/** The usage ping of browsers and the phone app; its answer may bring a notice of the maker. */
import type { CloudNotice } from '../../../shared/contract/host.ts';
import { type Kind, webSystem } from '../device/kinds.ts';

interface HelloOptions {
  kind: Kind;
  installId: () => string;
  lang: string;
  /** The running account's id, or an empty text. */
  account: () => string;
  agent: string;
  notice(notice: CloudNotice): void;
}

const FIRST = 8_000;
const EVERY = 30 * 60_000;

/** Answers what arms the ping, once for the page. */
export function createHello({ kind, installId, lang, account, agent, notice }: HelloOptions): () => void {
  const { phone } = kind;
  let armed = false;
  let opened = true;

  async function hello(): Promise<void> {
    const answer = await fetch(`${kind.cloud}/v1/hello`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      cache: 'no-store',
      body: JSON.stringify({
        id: installId(),
        platform: phone ? 'ios' : 'web',
        app: phone ? kind.appVersion : kind.pageVersion,
        lang,
        account: account(),
        os: phone ? kind.system || 'iOS' : webSystem(agent),
        model: phone ? kind.model : '',
        name: '',
        opened,
      }),
    });
    if (!answer.ok) return;
    opened = false;
    const { notice: found } = (await answer.json()) as { notice?: CloudNotice | null };
    if (found) notice(found);
  }

  return () => {
    if (armed) return;
    armed = true;
    // A ping that fails is made up for by the next one.
    const ping = () => void hello().catch(() => {});
    setTimeout(ping, FIRST);
    setInterval(ping, EVERY);
  };
}
