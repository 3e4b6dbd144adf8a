/** What the other side of a call says, read from whatever came. */
import type { CallSignal, Candidate, Description } from '../../../shared/contract/payloads.ts';
import { type Fields, fields, list, num, str } from '../../../shared/values.ts';

/** "taken" comes from the account's own devices: one of them answered or declined. */
export type Signal = CallSignal | { kind: 'taken'; cid: string; by?: string };
export type SignalOf<K extends Signal['kind']> = Extract<Signal, { kind: K }>;

export const PROTO = 2;

const CID_MAX = 48;
const LINE_MAX = 600;
const LINES_MAX = 40;

export function readSignal(value: unknown): Signal | null {
  const signal = read(value);
  const by = str(fields(value)?.by);
  return signal && by ? { ...signal, by } : signal;
}

function read(value: unknown): Signal | null {
  const said = fields(value);
  const cid = str(said?.cid);
  if (!said || !cid || cid.length > CID_MAX) return null;
  switch (said.kind) {
    case 'offer': {
      const sdp = description(said.sdp, 'offer');
      const again = said.again ? ({ again: true } as const) : {};
      return sdp && { kind: 'offer', cid, v: version(said), audioOnly: !!said.audioOnly, sdp, ...again };
    }
    case 'answer': {
      const sdp = description(said.sdp, 'answer');
      return sdp && { kind: 'answer', cid, v: version(said), sdp };
    }
    case 'reoffer':
    case 'reanswer': {
      const sdp = description(said.sdp, said.kind === 'reoffer' ? 'offer' : 'answer');
      return sdp && { kind: said.kind, cid, n: num(said.n), sdp };
    }
    case 'ring':
      return { kind: 'ring', cid, v: version(said) };
    case 'ice':
      return { kind: 'ice', cid, c: list(said.c).slice(0, LINES_MAX).flatMap(readCandidate) };
    case 'decline': {
      const { why } = said;
      return { kind: 'decline', cid, ...((why === 'dnd' || why === 'busy') && { why }) };
    }
    case 'cam':
      return { kind: 'cam', cid, on: said.on !== false };
    case 'screen':
      return { kind: 'screen', cid, on: said.on !== false, burned: said.burned === true };
    case 'end':
      return { kind: 'end', cid, ...(said.crossed === true && { crossed: true }) };
    case 'restart':
    case 'taken':
      return { kind: said.kind, cid };
    default:
      return null;
  }
}

/** Version 1 did not tell its own. */
const version = ({ v }: Fields): number => Number(str(v) || num(v)) || 1;

function description(value: unknown, type: Description['type']): Description | null {
  const told = fields(value);
  const sdp = str(told?.sdp);
  return told?.type === type && sdp ? { type, sdp } : null;
}

export function readCandidate(value: unknown): Candidate[] {
  const told = fields(value);
  if (typeof told?.c !== 'string' || told.c.length >= LINE_MAX) return [];
  const { c, m, i } = told;
  return [{ c, ...(typeof m === 'string' && { m }), ...(Number.isInteger(i) && { i: i as number }) }];
}
