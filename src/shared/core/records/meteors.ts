/** The meteors that this device knows, the account's own and its contacts'. They are changed here alone. */
import type { AccountId, MediaId } from '../../contract/ids.ts';
import type { MyMeteor, TheirMeteor } from '../../contract/records.ts';
import type { Cx } from '../base/context.ts';
import { dropFiles } from '../base/stored-files.ts';
import { type Writable, writable, written } from '../base/writable.ts';

/** The latest meteors of one person that are kept: they are stored with every message. */
const MOST = 100;

const byTime = (a: { at: number }, b: { at: number }): number => a.at - b.at;

/** The account has posted one, here or on another device. */
export function posted(cx: Cx, meteor: MyMeteor): void {
  const { myMeteors } = writable(cx);
  myMeteors.push(meteor);
  myMeteors.sort(byTime);
  written(cx);
}

/** A contact has seen an own one; the first time counts. */
export function watched(cx: Cx, meteor: MyMeteor, by: AccountId, at: number): void {
  if (meteor.viewers[by]) return;
  (meteor as Writable<MyMeteor>).viewers[by] = at;
  written(cx);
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
  written(cx);
}

/** The account has looked at a contact's. */
export function looked(cx: Cx, meteor: TheirMeteor): void {
  (meteor as Writable<TheirMeteor>).seen = true;
  written(cx);
}

/** Its picture or video is at that address, which only this page can open; null when it didn't open. */
export function landed({ media }: MyMeteor | TheirMeteor, local: string | null): void {
  const file = media as Writable<typeof media>;
  if (local) file.local = local;
  else delete file.local;
}

/** Its author has deleted it. */
export function deleted(cx: Cx, meteor: MyMeteor | TheirMeteor): void {
  drop(cx, (one) => one === meteor);
}

/** A contact has been removed, and theirs with them. */
export function leftWith(cx: Cx, by: AccountId): void {
  drop(cx, (_, author) => author === by);
}

/** Drops those whose day is over. Answers when that of the next one is. */
export function fade(cx: Cx, now: number): number {
  drop(cx, ({ until }) => until <= now);
  const { meteors, myMeteors } = cx.state;
  return Math.min(...[...myMeteors, ...[...meteors.values()].flat()].map(({ until }) => until));
}

function drop(cx: Cx, goes: (meteor: MyMeteor | TheirMeteor, by: AccountId | null) => boolean): void {
  const files: MediaId[] = [];
  const stays = (by: AccountId | null) => (meteor: MyMeteor | TheirMeteor) => {
    if (!goes(meteor, by)) return true;
    files.push(meteor.media.id);
    return false;
  };
  const records = writable(cx);
  records.myMeteors = records.myMeteors.filter(stays(null));
  for (const [by, list] of records.meteors) {
    const staying = list.filter(stays(by));
    if (staying.length) records.meteors.set(by, staying);
    else records.meteors.delete(by);
  }
  if (!files.length) return;
  dropFiles(cx, files);
  written(cx);
}
