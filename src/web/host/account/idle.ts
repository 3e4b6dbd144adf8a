/** Whether somebody is there: the last use, Away by itself, the lock's time, visibility and the network. */
import type { Core } from '../../../shared/core/core.ts';
import type { Emit } from '../device/events.ts';

const AWAY_MS = 600_000;
const TICK_MS = 5_000;
/** Whoever tests this late was asleep: a hidden page ticks once a minute. */
const SLEPT_MS = 90_000;
const LEAVE_MS = 1_500;
/** The desktop program tells the computer's idle time every 5 seconds, where the system knows it. */
const HEED_MS = 15_000;

interface IdleOptions {
  phone: boolean;
  core(): Core | null;
  emit: Emit;
  /** Asks for a fresh state snapshot. */
  push(): void;
  /** When the person was last at another tab. That one knows by itself whether they still are. */
  elsewhere(): number;
  /** Closes the lock when it is on, open, and that much time without use has been enough. */
  lock(idle: number): void;
  /** Runs with every tick while the account runs. */
  tick(): void;
}

export class Idle {
  readonly #options: IdleOptions;
  #used = Date.now();
  #tested = Date.now();
  /** The computer's idle time as last told, and since when it sleeps. */
  #computer: { idle: number; at: number } | null = null;
  #asleep: number | null = null;
  #calling = false;
  #recording = false;
  /** When the person last stopped talking. */
  #talked = 0;
  #visible = !document.hidden;
  #leaving: ReturnType<typeof setTimeout> | undefined;

  constructor(options: IdleOptions) {
    this.#options = options;
  }

  get visible(): boolean {
    return this.#visible;
  }

  start(): void {
    const use = () => this.use();
    for (const event of ['pointerdown', 'keydown', 'wheel', 'touchstart'])
      window.addEventListener(event, use, { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => this.setVisible(!document.hidden));
    window.addEventListener('online', () => this.#options.core()?.resume());
    window.addEventListener('offline', () => this.#options.core()?.pause());
    setInterval(() => this.#tick(), TICK_MS);
  }

  get #idle(): number {
    const now = Date.now();
    const page = now - this.#used;
    // Told once and then no more, it would keep the lock open for ever.
    if (!this.#computer || (this.#asleep ?? now) - this.#computer.at > HEED_MS) return page;
    const slept = this.#asleep === null ? 0 : now - this.#asleep;
    return Math.min(page, this.#computer.idle + slept);
  }

  /**
   * The one test of the lock's time. It also runs before anything counts as a use: a device that slept has not
   * ticked, and whoever wakes it must not find it open. Nobody touches the page while talking, so a call or a
   * recording holds the lock open, and the time counts from its end.
   */
  #test(): void {
    const { core, phone, lock } = this.#options;
    const now = Date.now();
    const passed = now - this.#tested;
    this.#tested = now;
    const account = core();
    if (!account) return;
    // Nothing tells a page in a browser that the computer slept.
    const slept = passed > SLEPT_MS;
    if (slept) account.woke();
    const talking = this.#calling || this.#recording;
    // Talking ends with the lid, but the phone app holds a call while its page sleeps.
    if (talking && (phone || !slept)) return;
    lock(Math.min(this.#idle, talking ? passed : now - this.#talked));
  }

  /** Somebody touched the page. */
  use(): void {
    this.#test();
    const away = Date.now() - this.#used >= AWAY_MS;
    this.unlocked();
    if (away) this.#back();
  }

  /** The lock was opened, which is a use that needs no test. */
  unlocked(): void {
    this.#used = Date.now();
  }

  #back(): void {
    const core = this.#options.core();
    if (!core) return;
    core.setAutoAway(false);
    this.#options.push();
  }

  #tick(): void {
    const { phone, elsewhere } = this.#options;
    const core = this.#options.core();
    if (!core?.started) return;
    core.tickAway();
    const before = core.autoAway;
    const idle = Math.min(this.#idle, Date.now() - elsewhere());
    core.setAutoAway(idle >= AWAY_MS || (phone && !this.#visible));
    if (core.autoAway !== before) this.#options.push();
    this.#test();
    this.#options.tick();
  }

  setVisible(on: boolean): void {
    if (on) this.#test();
    this.#visible = on;
    this.#options.core()?.setVisible(on);
    this.#options.emit('visible', { on });
  }

  get calling(): boolean {
    return this.#calling;
  }

  setCalling(on: boolean): void {
    if (this.#calling && !on) this.#talked = Date.now();
    this.#calling = on;
  }

  /** A voice message is being recorded. */
  setRecording(on: boolean): void {
    if (this.#recording && !on) this.#talked = Date.now();
    this.#recording = on;
  }

  // The phone app

  active(): void {
    clearTimeout(this.#leaving);
    this.setVisible(true);
    this.#options.core()?.resume();
  }

  /** The others see the person offline at once, unless the app comes back or a call goes on. */
  inactive(): void {
    this.setVisible(false);
    clearTimeout(this.#leaving);
    this.#leaving = setTimeout(() => {
      if (!this.#visible && !this.#calling) this.#options.core()?.pause();
    }, LEAVE_MS);
  }

  // The computer

  idleFor(seconds: number): void {
    this.#test();
    if (Number.isFinite(seconds)) this.#computer = { idle: Math.max(0, seconds) * 1000, at: Date.now() };
  }

  sleep(): void {
    this.#asleep ??= Date.now();
    this.#options.core()?.pause();
  }

  wake(): void {
    // A call does not outlive the lid that was closed on it.
    if (this.#asleep !== null) this.#options.lock(Math.min(this.#idle, Date.now() - this.#asleep));
    this.#test();
    this.#asleep = null;
    if (this.#computer) this.#computer = { idle: 0, at: Date.now() };
    else this.unlocked();
    this.#options.core()?.resume();
    this.#back();
  }
}
