/** Where the page lives: in the phone app, in the desktop program's window or alone in a browser. */
import { version } from '../../../../package.json';
import type { Platform } from '../../../shared/contract/host.ts';
import type { XavoDesktop } from '../../../shared/contract/shell.ts';

/** The phone app's bridge: one-way messages. Answers and events come as the window event "xavo-native". */
export interface PhoneBridge {
  post(name: string, data: Record<string, unknown>): void;
}

type PhoneFeature = 'locate' | 'places' | 'contacts' | 'pick' | 'scan' | 'ringback' | 'rtc' | 'voice';

/** What the phone app and the desktop program leave on the page before its scripts run. */
interface Globals {
  XavoNative?: PhoneBridge;
  XavoDesktop?: XavoDesktop;
  XAVO_NATIVE_FEATURES?: unknown;
  XAVO_BIOMETRY?: unknown;
  XAVO_MODEL?: unknown;
  XAVO_SYSTEM?: unknown;
  XAVO_APP_VERSION?: unknown;
  XAVO_CLOUD?: unknown;
  XAVO_DEMO?: unknown;
}

interface KindPage {
  readonly location: { readonly origin: string };
  readonly navigator: { readonly userAgent: string };
}

export interface Kind {
  /** At most one of the two bridges is there; a plain browser has none. */
  readonly phone: PhoneBridge | null;
  readonly desktop: XavoDesktop | null;
  readonly platform: Platform;
  /** The version shown: the desktop program's on a computer, else the page's. */
  readonly version: string;
  /** The version of the page itself. */
  readonly pageVersion: string;
  /** The cloud's address, without a slash at its end. */
  readonly cloud: string;
  /** Where the big emoji pictures are fetched from. */
  readonly emoji: string;
  /** The kind of device, such as "iPhone" or "Web": the device label begins with it. */
  readonly device: string;
  /** The phone's model and system, for the usage ping. */
  readonly model: string;
  readonly system: string;
  readonly appVersion: string;
  /** The phone's biometric unlock, or the computer's; empty when there is none. */
  readonly biometry: string;
  /** The scene of the demonstration that the phone app asks for. */
  readonly demo: string | null;
  can(feature: PhoneFeature): boolean;
}

const text = (value: unknown): string => (value ? String(value) : '');
const bridge = <T extends { post: unknown }>(value: T | undefined): T | null =>
  typeof value?.post === 'function' ? value : null;

export function findKind(page: KindPage): Kind {
  const globals = page as Globals;
  const phone = bridge(globals.XavoNative);
  const desktop = phone ? null : bridge(globals.XavoDesktop);
  const { origin } = page.location;
  const cloud = (text(globals.XAVO_CLOUD) || desktop?.cloud || origin).replace(/\/+$/, '');
  const pageVersion = text(globals.XAVO_APP_VERSION) || version;
  const features = new Set(phone ? text(globals.XAVO_NATIVE_FEATURES).split(/\s+/) : []);
  const model = text(globals.XAVO_MODEL);
  return {
    phone,
    desktop,
    platform: phone ? 'ios' : desktop ? desktopPlatform(desktop) : 'web',
    version: desktop?.version || pageVersion,
    pageVersion,
    cloud,
    emoji: cloud === origin ? 'emoji/' : `${cloud}/web/emoji/`,
    device: phone
      ? phoneKind(model)
      : desktop
        ? computerKind(desktop)
        : browserKind(page.navigator.userAgent),
    model,
    system: text(globals.XAVO_SYSTEM),
    appVersion: text(globals.XAVO_APP_VERSION),
    biometry: phone ? text(globals.XAVO_BIOMETRY) : text(desktop?.biometric && desktop.bio),
    demo: text(globals.XAVO_DEMO) || null,
    can: (feature) => features.has(feature),
  };
}

const desktopPlatform = ({ platform }: XavoDesktop): Platform =>
  platform === 'mac' || platform === 'windows' ? platform : 'linux';

const phoneKind = (model: string): string => (model.includes('iPad') ? 'iPad' : 'iPhone');

const computerKind = ({ platform }: XavoDesktop): string =>
  platform === 'mac' ? 'Mac' : platform === 'windows' ? 'Windows' : 'Linux';

export function browserKind(agent: string): string {
  if (agent.includes('iPhone')) return 'iPhone Web';
  // An iPad that asks for desktop pages calls itself a Mac with a mobile browser.
  if (/iPad|Macintosh.*Mobile/.test(agent)) return 'iPad Web';
  return agent.includes('Android') ? 'Android Web' : 'Web';
}

const BROWSERS = [
  ['Edg', 'Edge'],
  ['Firefox', 'Firefox'],
  ['Chrome', 'Chrome'],
  ['Safari', 'Safari'],
] as const;
const SYSTEMS = [
  ['iPhone', 'iPhone'],
  ['iPad', 'iPad'],
  ['Android', 'Android'],
  ['Mac OS X', 'Mac'],
  ['Windows', 'Windows'],
  ['Linux', 'Linux'],
] as const;

/** A browser as people call it: "Web, Firefox, Windows". */
export function webSystem(agent: string): string {
  const browser = BROWSERS.find(([mark]) => agent.includes(`${mark}/`))?.[1];
  const system = SYSTEMS.find(([mark]) => agent.includes(mark))?.[1];
  return ['Web', browser, system].filter(Boolean).join(', ');
}

/** Styles tell the three homes apart by these classes of the root element. */
export function kindClasses({ phone, desktop, platform }: Kind): string[] {
  if (phone) return ['native'];
  if (!desktop) return [];
  return ['desktop', platform === 'mac' || platform === 'linux' ? platform : 'win'];
}
