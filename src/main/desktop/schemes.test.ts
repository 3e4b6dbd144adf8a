import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { serveMedia, servePage, webFile } from './schemes.ts';

let root: string;
let folders: string[];
beforeAll(() => {
  root = mkdtempSync(join(tmpdir(), 'xavo-files-'));
  folders = ['web', 'shared', 'renderer'].map((name) => join(root, name));
  const put = (path: string, text: string | Uint8Array) => {
    mkdirSync(join(root, path, '..'), { recursive: true });
    writeFileSync(join(root, path), text);
  };
  put('web/index.html', '<meta http-equiv="Content-Security-Policy" content="default-src \'self\'"><p>Hi');
  put('web/both.js', 'web');
  put('shared/both.js', 'shared');
  put('shared/lang-de.js', 'table');
  put('renderer/vendor/qr.js', 'qr');
  put('secret.txt', 'secret');
  put('media/0123456789abcdef.mp4', new Uint8Array(1_500_000).fill(7));
});
afterAll(() => rmSync(root, { recursive: true, force: true }));

test.each([
  ['', 'web/index.html'],
  ['/', 'web/index.html'],
  ['/both.js', 'web/both.js'],
  ['/lang-de.js', 'shared/lang-de.js'],
  ['/vendor/qr.js', 'renderer/vendor/qr.js'],
  ['/vendor', null],
  ['/vendor/..', null],
  ['/vendor/%2e%2e/%2e%2e/secret.txt', null],
  ['/..', null],
  ['/..%5c..%5csecret.txt', null],
  ['/a//b', null],
  ['/%zz', null],
  ['/unknown.js', null],
])('the page asks for "%s"', (path, file) => {
  const found = webFile(folders, path);
  expect(found && relative(root, found)).toBe(file);
});

test('the served page may talk to the cloud that the program uses', async () => {
  const page = servePage(
    { folders, cloud: 'http://localhost:9999/' },
    new Request('xavo-app://local/index.html'),
  );
  expect(page.headers.get('content-type')).toBe('text/html; charset=utf-8');
  expect(await page.text()).toMatch(/connect-src [^;]*http:\/\/localhost:9999 ws:\/\/localhost:9999/);
});

describe('media of an earlier version', () => {
  const ask = (path: string, range?: string) =>
    serveMedia(
      join(root, 'media'),
      new Request(`xavomedia://m/${path}`, { headers: range ? { range } : {} }),
    );

  test.each([
    ['bytes=0-', 206, 1_048_576, 'bytes 0-1048575/1500000'],
    ['bytes=1048576-', 206, 451_424, 'bytes 1048576-1499999/1500000'],
    ['bytes=10-19', 206, 10, 'bytes 10-19/1500000'],
    ['bytes=1500000-', 416, 0, 'bytes */1500000'],
    [undefined, 200, 1_500_000, null],
  ])('comes in pieces: %s', async (range, status, length, told) => {
    const answer = ask('0123456789abcdef.mp4', range);
    expect(answer.status).toBe(status);
    expect((await answer.arrayBuffer()).byteLength).toBe(length);
    expect(answer.headers.get('content-range')).toBe(told);
  });

  test.each(['', '..%2fsecret.txt', '%zz', 'unknown.png'])('finds nothing for "%s"', (path) => {
    expect(ask(path).status).toBe(404);
  });
});
