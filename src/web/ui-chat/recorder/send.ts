/** A finished recording goes to the conversation in which it was made. */
import { play } from '../../../renderer/sound.ts';
import { waveEncode, waveOfBytes } from '../../../renderer/wave.ts';
import { App, fmtTime, sleep, tr } from '../../ui/index.ts';
import { C, parts } from '../open/conversation.ts';
import { sendFile } from '../open/hand-over.ts';
import type { Finished } from './recorder.ts';

const HEARD = 0.0005;
const READING_MS = 1500;

async function waveOf({ levels, data }: Finished): Promise<string> {
  if (levels.some((level) => level > HEARD)) return waveEncode(levels);
  return Promise.race([waveOfBytes(data.slice(0)), sleep(READING_MS).then(() => '')]);
}

export async function sendVoice(finished: Finished): Promise<void> {
  const { route, re, data, mime, dur, once } = finished;
  const ending = /mp4|aac|m4a/.test(mime) ? '.m4a' : '.webm';
  const name = `${tr('Voice message')} ${fmtTime(Date.now()).replaceAll(':', '-')}${ending}`;
  const wave = await waveOf(finished);
  void sendFile({ route, data, mime, name, kind: 'audio', dur, wave, once, re });
  if (App.S?.me.sounds !== false) play('send');
  if (C.route !== route) return;
  if (re && C.mode.kind === 'reply' && C.mode.id === re) parts.clearCtx();
  parts.refresh();
  parts.scrollBottom(true);
}
