/** The system's microphones, cameras and speakers, as people choose among them. */
import type { DeviceKind, DeviceRef } from '../../shared/contract/host.ts';
import type { TextKey } from '../../shared/i18n/index.ts';
import { tr } from './wording.ts';

export const DEVICE_KINDS: Readonly<Record<DeviceKind, { kind: MediaDeviceKind; word: TextKey }>> = {
  mic: { kind: 'audioinput', word: 'Microphone' },
  cam: { kind: 'videoinput', word: 'Camera' },
  speaker: { kind: 'audiooutput', word: 'Speaker' },
};

/** Names by which the system lists its own choice once more. */
const ALIASES = new Set(['', 'default', 'communications']);

type Listed = Pick<MediaDeviceInfo, 'kind' | 'deviceId' | 'label'>;

/** Each with a name; one that the system does not name gets a number. */
export function namedDevices(devices: readonly Listed[], what: DeviceKind): DeviceRef[] {
  const { kind, word } = DEVICE_KINDS[what];
  return devices
    .filter((device) => device.kind === kind && !ALIASES.has(device.deviceId))
    .map(({ deviceId, label }, i) => ({ id: deviceId, label: label || `${tr(word)} ${i + 1}` }));
}
