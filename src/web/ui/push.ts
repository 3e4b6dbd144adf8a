/** The words by which browsers and phones say that notices may be shown. */
const ALLOWED = new Set(['granted', 'authorized', 'provisional', 'ephemeral']);

export const mayNotify = (permission: string | undefined): boolean => ALLOWED.has(permission ?? '');
