/** Who is there: the cloud tells it of every contact that is watched. */
import type { PresenceAnswer } from '../../contract/cloud.ts';
import type { AccountId } from '../../contract/ids.ts';
import { contactRoute, moment } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';
import { cameOnline } from '../records/contacts.ts';
import { contactSnap } from '../shown/snapshots.ts';

/** The cloud watches this many accounts at most. */
const WATCH = 300;
/** How many accounts one question to an older cloud may name. */
const ASK = 40;
/** Whoever was away for less only lost the connection for a moment. */
const ABSENCE_MS = 90_000;

/** Tells the cloud whether the account shows as online and when it was last there. */
export function hidden(cx: Cx): void {
  if (!cx.run.started) return;
  const { status, ls } = cx.state.me;
  cx.client.request('POST', '/v1/hidden', { on: status === 'invisible', ls: ls !== false }).catch(() => {});
}

/** Watches the given contacts, or all of them, and takes in how they are now. */
export async function presence(cx: Cx, ids?: readonly AccountId[]): Promise<void> {
  const { contacts } = cx.state;
  const asked = (ids ?? [...contacts.keys()]).filter((id) => {
    const contact = contacts.get(id);
    return contact && !contact.blocked;
  });
  if (!ids) cx.run.watchedAt = cx.device();
  const answers = await ask(cx, asked);
  if (cx.run.stopped) return;
  if (!answers) {
    // Everybody shows as offline until an answer comes: the next minute asks again.
    if (!ids) cx.run.watchedAt = 0;
    return;
  }
  for (const id of asked) if (Object.hasOwn(answers, id)) presenceOf(cx, id, answers[id]);
  // Only an answer about everybody tells who was there all along; until then nobody is announced.
  if (!ids) cx.run.presenceReady = true;
  cx.changed();
}

/** Null when no question was answered. */
async function ask(cx: Cx, ids: AccountId[]): Promise<Record<string, PresenceAnswer> | null> {
  if (!ids.length) return {};
  try {
    return await cx.client.watch(ids.slice(0, WATCH));
  } catch {
    // An older cloud watches nobody, but answers questions.
  }
  let answers: Record<string, PresenceAnswer> | null = null;
  for (let at = 0; at < ids.length && !cx.run.stopped; at += ASK) {
    try {
      answers = Object.assign(answers ?? {}, await cx.client.presence(ids.slice(at, at + ASK)));
    } catch {
      // These contacts stay as they were until the next question.
    }
  }
  return answers;
}

/** Asks for everybody's presence in a moment: new people tend to come several at once. */
export function presenceSoon(cx: Cx): void {
  if (cx.run.presenceDue) return;
  cx.run.presenceDue = true;
  setTimeout(() => {
    cx.run.presenceDue = false;
    if (!cx.run.stopped) void presence(cx);
  }, 400);
}

/** One answer about one contact. */
export function presenceOf(cx: Cx, id: AccountId, answer: Partial<PresenceAnswer> | null | undefined): void {
  const contact = cx.state.contacts.get(id);
  if (!contact || !answer || contact.blocked) return;
  if (!cameOnline(cx, contact, !!answer.online, moment(answer.last))) return;
  if (
    contact.online &&
    cx.run.presenceReady &&
    !contact.pending &&
    (!contact.offSince || cx.device() - contact.offSince >= ABSENCE_MS)
  )
    cx.emit('online', { route: contactRoute(id), contact: contactSnap(cx, contact) });
}

/** Gives the cloud the address that wakes this device; whether it took it. */
export async function registerPush(cx: Cx, target: unknown): Promise<boolean> {
  try {
    await cx.client.request('POST', '/v1/push', target);
    return true;
  } catch {
    return false;
  }
}
