/** Types that a browser shows without running anything: a sender's file may be opened in a tab of its own. */
const SHOWN = /^(?:(?:image|video|audio)\/(?!.*xml)[\w.+-]+|text\/plain|application\/pdf)$/;

/**
 * What a peer's file may call itself. The address of its bytes belongs to this page's origin, and so would a
 * script in it. Voice messages name their codec after a ";".
 */
export function safeType(type: string): string {
  const plain = (type.split(';')[0] ?? '').trim().toLowerCase();
  return SHOWN.test(plain) ? plain : 'application/octet-stream';
}
