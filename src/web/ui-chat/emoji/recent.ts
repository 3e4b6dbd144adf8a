/** The emoji used last on this device, the newest first. */
import { keep, kept } from '../../ui/index.ts';

const KEY = 'xavo-emoji-recent';
const MOST = 32;

export function recentEmoji(): string[] {
  try {
    const list: unknown = JSON.parse(kept(KEY) ?? '');
    return Array.isArray(list) ? list.filter((one) => typeof one === 'string').slice(0, MOST) : [];
  } catch {
    return [];
  }
}

export function useEmoji(emoji: string): void {
  const others = recentEmoji().filter((other) => other !== emoji);
  keep(KEY, JSON.stringify([emoji, ...others].slice(0, MOST)));
}
