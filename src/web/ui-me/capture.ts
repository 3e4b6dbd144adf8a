import { capture, release } from '../../renderer/devices.ts';

/** One microphone or camera to be tried out: the named one, or the system's own. */
export const tryOut = (kind: 'audio' | 'video', id: string) => () =>
  capture({ [kind]: id ? { deviceId: { exact: id } } : true });

/** Asks for both, else for the microphone alone: only then does the system name its devices. */
export async function mayCapture(): Promise<boolean> {
  const stream = (await capture({ audio: true, video: true })) ?? (await capture({ audio: true }));
  release(stream);
  return stream !== null;
}
