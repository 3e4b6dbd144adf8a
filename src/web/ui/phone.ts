/** The phone app around the page, for what needs no answer. Questions go through the host. */
export interface PhoneBridge {
  post(name: string, body: unknown): void;
}

export function phone(): PhoneBridge | undefined {
  const bridge: unknown = Reflect.get(globalThis, 'XavoNative');
  return typeof bridge === 'object' && bridge && typeof Reflect.get(bridge, 'post') === 'function'
    ? (bridge as PhoneBridge)
    : undefined;
}
