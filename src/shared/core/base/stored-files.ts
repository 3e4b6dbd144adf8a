/** The files of messages on this device. A forwarded file is shared: it stays while any message names it. */
import type { MediaId } from '../../contract/ids.ts';
import type { Message, MessageOf } from '../../contract/records.ts';
import type { Cx } from './context.ts';

/** Stands for a file that has yet to go up. */
export const isPlaceholder = (message: Message | null | undefined): message is MessageOf<'media'> =>
  message?.kind === 'media' && !message.media.id && !message.deleted;

/** What this device may hold of a message: its file as the cloud knows it, or one that has yet to go up. */
export const filesOf = (message: Message): (MediaId | undefined)[] =>
  message.kind === 'media' ? [message.media.id, message.media.kept] : [];

/** Those of the files that no message or own meteor names any more. One walk over all of them serves every file. */
export function unnamed(cx: Cx, ids: Iterable<MediaId | undefined>): MediaId[] {
  const free = new Set<MediaId>();
  for (const id of ids) if (id) free.add(id);
  if (!free.size) return [];
  for (const { media } of cx.state.myMeteors) free.delete(media.id);
  for (const [, conv] of cx.state.convs.entries()) {
    for (const message of conv.list) {
      if (message.kind !== 'media') continue;
      const { id, once, opened } = message.media;
      // What could be seen once and was needs its file no more.
      if (id && !(once && opened)) free.delete(id);
    }
  }
  return [...free];
}

/** Removes files from the device, once their messages are gone, unless another message names them. */
export function dropFiles(cx: Cx, ids: Iterable<MediaId | undefined>): void {
  for (const id of unnamed(cx, ids)) void dropNow(cx, id);
}

export function dropFile(cx: Cx, id: MediaId | undefined): void {
  dropFiles(cx, [id]);
}

async function dropNow(cx: Cx, id: MediaId): Promise<void> {
  try {
    await cx.hooks.dropMedia?.(id);
  } catch {
    // The device's own sweep of old files takes what stays behind.
  }
}

/** The address of a file's copy on this device, if there is one. */
export async function storedCopy(
  cx: Cx,
  { id, mime = '', name = '' }: { id: MediaId; mime?: string; name?: string },
): Promise<string | null> {
  try {
    return await cx.hooks.haveMedia(id, mime, name);
  } catch {
    return null;
  }
}
