/**
 * What tells the three keys of a seed apart. They never change: every device derives an account's keys from its
 * seed alone, so another text here is another account.
 */
export const LABELS = { sign: 'xavo:sign:', box: 'xavo:box:', own: 'xavo:self:' } as const;
