/** The meteors that this device knows, the account's own and its contacts'. They are changed here alone. */
import type { AccountId, MediaId } from '../../contract/ids.ts';
import type { MyMeteor, TheirMeteor } from '../../contract/records.ts';
import type { Cx } from '../base/context.ts';
import { dropFile, dropFiles } from '../base/stored-files.ts';
import { type Writable, writable } from './writable.ts';

/** The latest meteors of one person that are kept: they are stored with every message. */
const MOST = 100;

const byTime = (a: { at: number }, b: { at: number }): number => a.at - b.at;

function saved(cx: Cx): void {
  cx.saveLocal();
  cx.changed();
}

/** The account has posted one, here or on another device. */
export function posted(cx: Cx, meteor: MyMeteor): void {
  const { myMeteors } = writable(cx);
  myMeteors.push(meteor);
  myMeteors.sort(byTime);
  saved(cx);
}

/** A contact has seen an own one; the first time counts. */
export function watched(cx: Cx, meteor: MyMeteor, by: AccountId, at: number): void {
  if (meteor.viewers[by]) return;
  (meteor as Writable<MyMeteor>).viewers[by] = at;
  saved(cx);
}

/** A contact's has come. */
export function appeared(cx: Cx, by: AccountId, meteor: TheirMeteor): void {
  const { meteors } = writable(cx);
  const list = [...(meteors.get(by) ?? []), meteor].sort(byTime);
  const past = list.splice(0, list.length - MOST);
  meteors.set(by, list);
  dropFiles(
    cx,
    past.map(({ media }) => media.id),
  );
  saved(cx);
}

/** The account has looked at a contact's. */
export function looked(cx: Cx, meteor: TheirMeteor): void {
  (meteor as Writable<TheirMeteor>).seen = true;
  saved(cx);
}

/** Its picture or video is on this device at that address; null when that one doesn't open. */
export function landed(cx: Cx, { media }: MyMeteor | TheirMeteor, local: string | null): void {
  const file = media as Writable<typeof media>;
  if (local) file.local = local;
  else delete file.local;
  cx.saveLocal();
}

/** Its author has deleted it. */
export function deleted(cx: Cx, by: AccountId | null, { id, media }: MyMeteor | TheirMeteor): void {
  leave(cx, (author, meteor) => author === by && meteor.id === id);
  dropFile(cx, media.id);
  saved(cx);
}

/** A contact has been removed, and theirs with them. */
export function leftWith(cx: Cx, by: AccountId): void {
  const files = leave(cx, (author) => author === by);
  if (!files.length) return;
  dropFiles(cx, files);
  saved(cx);
}

/** The day of some is over. Answers when that of the next one is. */
export function faded(cx: Cx, now: number): number {
  const files = leave(cx, (_, { until }) => until <= now);
  if (files.length) {
    dropFiles(cx, files);
    saved(cx);
  }
  const { meteors, myMeteors } = cx.state;
  return Math.min(...[...myMeteors, ...[...meteors.values()].flat()].map(({ until }) => until));
}

/** Answers the files of those that went. */
function leave(cx: Cx, goes: (by: AccountId | null, meteor: MyMeteor | TheirMeteor) => boolean): MediaId[] {
  const gone: MediaId[] = [];
  const stays = (by: AccountId | null) => (meteor: MyMeteor | TheirMeteor) => {
    if (!goes(by, meteor)) return true;
    gone.push(meteor.media.id);
    return false;
  };
  const records = writable(cx);
  records.myMeteors = records.myMeteors.filter(stays(null));
  for (const [by, list] of records.meteors) {
    const staying = list.filter(stays(by));
    if (staying.length) records.meteors.set(by, staying);
    else records.meteors.delete(by);
  }
  return gone;
}
