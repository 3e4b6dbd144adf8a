/** What the emoji tools take from the package registry. Downloads stay in `.cache/emoji`. */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';

export const CACHE = resolve('.cache/emoji');

/** Unpacks a package of the registry into the cache and gives its folder. */
export function fetchPackage(spec: string): string {
  const folder = join(CACHE, spec.replace(/\W+/g, '-'));
  if (!existsSync(folder)) {
    // Under its name only when it is whole: the tools may be stopped at any time.
    const part = `${folder}.part`;
    rmSync(part, { recursive: true, force: true });
    mkdirSync(part, { recursive: true });
    const answer = execFileSync('npm', ['pack', '--json', '--silent', spec], { cwd: part, encoding: 'utf8' });
    const [{ filename }] = JSON.parse(answer) as [{ filename: string }];
    const archive = join(part, filename.replace(/^@/, '').replace('/', '-'));
    execFileSync('tar', ['xzf', archive, '-C', part]);
    rmSync(archive);
    renameSync(part, folder);
  }
  return join(folder, 'package');
}

/** Some of the converter of pictures. It is a means of these tools alone, so the program doesn't list it. */
export interface Picture {
  metadata(): Promise<{ pages?: number; width: number; height: number }>;
  resize(width: number, height: number, options: { fit: 'contain'; background: object }): Picture;
  ensureAlpha(): Picture;
  raw(): Picture;
  webp(options: { quality: number; effort: number }): Picture;
  toFile(file: string): Promise<unknown>;
  toBuffer(): Promise<Buffer>;
}

export function converter(): (file: string, options?: { animated: boolean }) => Picture {
  const home = join(CACHE, 'converter');
  if (!existsSync(join(home, 'node_modules/sharp/package.json')))
    execFileSync('npm', ['install', '--silent', '--no-save', '--prefix', home, 'sharp@0.34.5']);
  return createRequire(join(home, 'index.js'))('sharp');
}
