/**
 * Chromium has no schemes of a program's own. Their place is taken by secure origins that no network knows: the
 * program answers for them. This is the one place that tells one from the other.
 */
const ORIGINS = {
  'xavo-app://local': 'https://xavo-app.localhost',
  'xavomedia://m': 'https://xavomedia.localhost',
  'xavo-update://local': 'https://xavo-update.localhost',
} as const;

export const HOME = ORIGINS['xavo-app://local'];
export const SERVED = Object.values(ORIGINS).map((origin) => `${origin}/*`);

/** The origin of a window's pages, by the beginning of their addresses. */
export function originOf(home: string): string {
  const own = Object.entries(ORIGINS).find(
    ([address]) => address.startsWith(home) || home.startsWith(address),
  );
  return own?.[1] ?? HOME;
}

/** A text for the page, with the addresses that work there. The page's policy names the media scheme alone. */
export function toPage(text: string): string {
  return text
    .replaceAll('xavo-app://local', HOME)
    .replaceAll('xavo-update://local', ORIGINS['xavo-update://local'])
    .replace(/xavomedia:(?:\/\/m\b)?/g, ORIGINS['xavomedia://m']);
}

export function toShell(address: string): string {
  for (const [own, origin] of Object.entries(ORIGINS))
    if (address.startsWith(`${origin}/`)) return own + address.slice(origin.length);
  return address;
}
