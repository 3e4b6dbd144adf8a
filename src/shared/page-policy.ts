/** What the messenger page may load and talk to; it stands in the page's head. */
interface PolicySettings {
  /** The cloud's address, where it isn't the page's own origin. */
  cloud?: string;
  /** Where map pictures come from. */
  tiles?: string;
}

export const MAP_TILES = 'https://tile.openstreetmap.org';

/** `index.html` holds this in place of the policy until it is built or served. */
export const POLICY_MARK = '%POLICY%';

export function pagePolicy({ cloud = '', tiles = MAP_TILES }: PolicySettings = {}): string {
  const live = cloud.replace(/^http/, 'ws');
  const lists = {
    'default-src': ["'self'"],
    // The cryptography is WebAssembly.
    'script-src': ["'self'", "'wasm-unsafe-eval'"],
    'worker-src': ["'self'"],
    'manifest-src': ["'self'"],
    'style-src': ["'self'", "'unsafe-inline'"],
    'img-src': ["'self'", 'data:', 'blob:', 'xavomedia:', tiles, cloud],
    'media-src': ["'self'", 'blob:', 'mediastream:', 'xavomedia:'],
    'connect-src': ["'self'", 'blob:', 'https:', 'wss:', 'xavomedia:', cloud, live],
    'frame-src': ["'none'"],
    'object-src': ["'none'"],
    'form-action': ["'none'"],
    'base-uri': ["'self'"],
  };
  return Object.entries(lists)
    .map(([name, sources]) => [name, ...sources.filter(Boolean)].join(' '))
    .join('; ');
}
