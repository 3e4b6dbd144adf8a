/** Reading requests and writing answers. */
import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';

/** A refusal that the caller is told about. */
export class Refusal extends Error {
  readonly status: number;

  constructor(status: number, text: string) {
    super(text);
    this.status = status;
  }
}

/** Any page may talk to the cloud: what protects an account is its signature, not the page's origin. */
export const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, PUT, POST, DELETE, OPTIONS',
  'Access-Control-Allow-Headers':
    'content-type, x-xavo-id, x-xavo-ts, x-xavo-sig, x-xavo-device, x-xavo-hint, x-xavo-consume',
  'Access-Control-Max-Age': '86400',
};

/** Path and query as they were sent; nothing that a caller can send makes this fail. */
export function splitUrl(url = '/'): { path: string; query: URLSearchParams } {
  const [path = '/'] = url.split('?', 1);
  return { path, query: new URLSearchParams(url.slice(path.length)) };
}

export interface Body {
  bytes: Buffer;
  /** SHA-256, lower-case hex. */
  digest: string;
}

/** Reads a whole body. One that is too long is read to its end too: only then does a browser see the refusal. */
export async function readBody(
  request: IncomingMessage,
  limit: number,
  bytesPerSecond = Infinity,
): Promise<Body> {
  const hash = createHash('sha256');
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size <= limit) {
      hash.update(part);
      parts.push(part);
    } else parts.length = 0;
    if (bytesPerSecond < Infinity) await wait((part.length / bytesPerSecond) * 1000);
  }
  if (size > limit) throw new Refusal(413, 'too large');
  return { bytes: Buffer.concat(parts, size), digest: hash.digest('hex') };
}

export function answerJson(response: ServerResponse, status: number, value: unknown): void {
  answerBytes(response, status, 'application/json', Buffer.from(JSON.stringify(value)));
}

export function answerBytes(response: ServerResponse, status: number, type: string, bytes: Buffer): void {
  response.writeHead(status, {
    ...CORS,
    'Content-Type': type,
    'Content-Length': bytes.length,
    // The page runs scripts of its own origin, and here lie bytes that anybody put there.
    'X-Content-Type-Options': 'nosniff',
    'Cache-Control': 'no-store',
  });
  response.end(bytes);
}
