/**
 * `npx tsx test/trial/calls/run.ts SEED COUNT`: in each trial three people with six devices call each other for a minute
 * and a half, while pages, lines and signals go wrong. Then nobody may ring or talk on, and every device tells the same
 * of each call. Time passes as fast as things happen. The word "tell" also prints what happened.
 */
import { createHash } from 'node:crypto';
import { filmed } from '../../../src/web/ui-call/base/state.ts';
import { accept } from '../../../src/web/ui-call/flow/answering.ts';
import { decline, hang } from '../../../src/web/ui-call/flow/ending.ts';
import { start } from '../../../src/web/ui-call/flow/placing.ts';
import { online } from '../../../src/web/ui-call/flow/recovery.ts';
import { tellCam } from '../../../src/web/ui-call/flow/talk.ts';
import { pass, startClock } from './clock.ts';
import { type Device, Page, type Person, short, World } from './page.ts';

const [seed = 1, count = 20] = process.argv.slice(2).map(Number).filter(Number.isFinite);

async function meet(world: World): Promise<void> {
  const open = (person: Person, n: number, restoring: boolean) => {
    const device = person.devices[n];
    if (device) void new Page(world, person, device).begin(restoring);
  };
  for (const person of world.people) open(person, 0, false);
  await pass(1000);
  const { pages } = world;
  for (const [n, { core, owner }] of pages.entries()) {
    core.setProfile({ name: owner.name });
    core.inviteShown();
    for (const guest of pages.slice(n + 1)) guest.core.addFromText(core.invite().link);
  }
  await pass(5000);
  for (const person of world.people) for (const n of [1, 2]) open(person, n, true);
  // A second tab.
  for (const person of world.people.slice(0, 1)) open(person, 0, true);
  await pass(3000);
}

function back({ chance, cloud }: World, { network, pages }: Device): void {
  if (network.on) return;
  network.on = true;
  network.address += chance.below(2);
  cloud.check();
  for (const { cx } of pages) online(cx);
}

/** How often something is done, and what. */
const ACTS: Readonly<Record<string, readonly [often: number, act: (world: World, page: Page) => unknown]>> = {
  call: [
    3,
    ({ people, chance }, { cx, owner }) => {
      const other = chance.some(people, (one) => one !== owner);
      if (other && !cx.K) void start(cx, other.route, chance.next() < 0.5);
    },
  ],
  both: [
    1,
    ({ pages, chance }, page) => {
      const other = chance.some(pages, ({ owner }) => owner !== page.owner);
      if (!other || page.cx.K || other.cx.K) return;
      void start(page.cx, other.owner.route, true);
      void start(other.cx, page.owner.route);
    },
  ],
  accept: [9, ({ chance }, { cx }) => cx.K && accept(cx, cx.K, chance.next() < 0.3)],
  decline: [1.5, (_, { cx }) => cx.K?.phase === 'in' && decline(cx, cx.K)],
  hang: [2, (_, { cx }) => cx.K && cx.K.phase !== 'in' && hang(cx, cx.K)],
  camera: [
    2,
    (_, { cx }) => {
      if (!cx.K || cx.K.phase === 'in') return;
      cx.K.camOff = !cx.K.camOff;
      tellCam(cx, cx.K);
    },
  ],
  block: [0.3, ({ people, chance }, { core }) => core.block(chance.pick(people).route, true)],
  unblock: [1, ({ people }, { core }) => people.map(({ route }) => core.block(route, false))],
  busy: [0.2, (_, { core }) => core.setProfile({ status: 'busy' })],
  free: [1, (_, { core }) => core.setProfile({ status: 'online' })],
  line: [
    1,
    (world, { device }) => {
      device.network.on = false;
      world.cloud.check();
      setTimeout(() => back(world, device), world.chance.next() * world.chance.pick([2000, 20_000, 60_000]));
    },
  ],
  close: [0.4, (world, page) => page.close().then(() => again(world, page, page.store))],
  crash: [0.3, (world, page) => page.close(true).then(() => again(world, page, page.store))],
  leave: [0.2, (world, page) => page.signOut().then(() => again(world, page))],
};

function again(world: World, { owner, device }: Page, store?: Page['store']): void {
  setTimeout(
    () => void new Page(world, owner, device, store).begin(!store),
    200 + world.chance.next() * 8000,
  );
}

function nobodyTalksAlone({ pages, findings }: World): void {
  for (const { cx, name, owner } of pages) {
    const { K } = cx;
    if (!K) continue;
    const other = pages.find((page) => page.owner !== owner && page.cx.K?.cid === K.cid);
    if (K.phase !== 'talking' || !other)
      findings.push(['goes on for ever', `${name} ${K.phase} ${short(K.cid)}`]);
    const films = filmed(K) && !K.camOff && K.eng?.hasVideo() === true;
    if (other && !K.audioOnly && other.cx.K?.remoteCam !== films)
      findings.push(['is seen otherwise', `${name} ${films} ${short(K.cid)}`]);
  }
}

function allIsQuiet({ pages, engines, findings }: World): void {
  for (const { cx, name, goesOn } of pages)
    if (cx.K || Object.values(goesOn).includes(true))
      findings.push(['is not over', `${name} ${cx.K?.phase} ${JSON.stringify(goesOn)}`]);
  for (const { closed, captures, network, n } of engines.all)
    if (!closed || captures) findings.push(['captures on', `${network.name} engine ${n}`]);
}

/** One entry on every device of both, and the same for each account. */
function allAgree({ pages, findings, reached, talked, excused }: World): void {
  for (const [cid, names] of reached) {
    if (excused.has(cid)) continue;
    const rows = pages
      .filter(({ owner }) => names.has(owner.name))
      .map(({ core, owner }) => {
        const { result = 'nothing', dur = 0 } = core.callLog().find(({ id }) => id === `call-${cid}`) ?? {};
        return { name: owner.name, result, dur };
      });
    const told = new Set(rows.map(({ name, result, dur }) => `${name}: ${result} ${dur}`));
    const answered = rows.filter(({ result }) => result === 'answered').length;
    // Hung up in the moment that they heard each other.
    const brief = rows.some(({ result, dur }) => result === 'answered' && !dur);
    const held = (talked.get(cid)?.size ?? 0) > 1 && !brief;
    const wrong =
      told.size > names.size ||
      rows.some(({ result }) => result === 'nothing') ||
      (held && answered < rows.length);
    if (wrong) findings.push(['a wrong entry', `${short(cid)} ${[...told].join(', ')}`]);
  }
}

async function trial(world: World): Promise<void> {
  const { chance, cloud, people } = world;
  const connections = setInterval(() => world.engines.check(), 10);
  await meet(world);
  cloud.calm = false;
  const hat = Object.entries(ACTS).flatMap(([name, [often]]) => new Array<string>(often * 10).fill(name));
  for (const end = Date.now() + 90_000; Date.now() < end; ) {
    const page = chance.some(world.pages);
    const name = chance.pick(hat);
    if (page) {
      world.tell(page.name, `(${name})`);
      void ACTS[name]?.[1](world, page);
    }
    await pass(chance.next() * chance.pick([100, 500, 3000]));
  }
  cloud.calm = true;
  for (const device of people.flatMap(({ devices }) => devices)) back(world, device);
  world.tell('healed');
  // Longer than anything rings.
  await pass(90_000);
  nobodyTalksAlone(world);
  for (const { cx } of world.pages) if (cx.K) hang(cx, cx.K);
  await pass(20_000);
  allIsQuiet(world);
  allAgree(world);
  clearInterval(connections);
  for (const page of world.pages) void page.close(true);
  await pass(1000);
}

// Reckoned by another thread it would take its own time, and no trial be like the one before.
crypto.subtle.digest = async (_, data) =>
  new Uint8Array(
    createHash('sha256')
      .update(new Uint8Array(data as ArrayBuffer))
      .digest(),
  ).buffer;
startClock();

let wrong = 0;
for (let n = seed; n < seed + count; n++) {
  const world = new World(n);
  await trial(world);
  if (process.argv.includes('tell')) console.log(world.story.join('\n'));
  for (const [fault, where] of world.findings) console.log(`[${n}] ${fault}: ${where}`);
  wrong += world.findings.length;
}
if (!wrong) console.log('holds');
process.exit(wrong ? 1 : 0);
