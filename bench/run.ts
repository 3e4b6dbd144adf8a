/**
 * `npm run bench`: runs what stands in this folder and prints a line a figure. Each module exports
 * `run(): Promise<Figure[]>`; names after the command choose modules: `npm run bench -- envelope`.
 */
import { readdirSync } from 'node:fs';
import type { Figure } from './figure.ts';

const only = process.argv.slice(2);
const modules = readdirSync(new URL('.', import.meta.url))
  .filter(
    (name) => name.endsWith('.ts') && !name.endsWith('.test.ts') && !['run.ts', 'figure.ts'].includes(name),
  )
  .filter((name) => only.length === 0 || only.includes(name.replace('.ts', '')));

const round = (value: number): string => String(Number(value.toPrecision(3)));
let broken = 0;
for (const name of modules) {
  const { run } = (await import(`./${name}`)) as { run?: () => Promise<Figure[]> };
  for (const { what, measured, limit, unit } of (await run?.()) ?? []) {
    const holds = measured <= limit;
    if (!holds) broken += 1;
    console.log(
      `${holds ? 'holds ' : 'BROKEN'} ${what}: ${round(measured)} ${unit} (limit ${round(limit)} ${unit})`,
    );
  }
}
process.exit(broken > 0 ? 1 : 0);
