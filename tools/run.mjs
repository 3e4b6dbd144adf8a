/**
 * The project's commands: `node tools/run.mjs start | test | build | desktop | bench`. Needs nothing but Node and
 * npm: it installs the packages when they are missing or not those of the lock file, then runs the tool itself.
 */
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const COMMANDS = {
  start: ['tools/start.ts'],
  test: ['tools/test.ts'],
  build: ['tools/build.ts'],
  desktop: ['tools/desktop.ts'],
  bench: ['bench/run.ts'],
};

/** @param {string} file */
function packagesOf(file) {
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    return {};
  }
}

function installed() {
  const have = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || have[path]?.version === version,
  );
}

/** @param {string} command @param {string[]} args @param {boolean} [shell] */
function run(command, args, shell = false) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', shell });
  if (error) console.error(error.message);
  return status ?? 1;
}

const [name = '', ...rest] = process.argv.slice(2);
const command = Object.hasOwn(COMMANDS, name) ? COMMANDS[name] : undefined;
if (!command) {
  console.error(`usage: node tools/run.mjs ${Object.keys(COMMANDS).join(' | ')}`);
  process.exit(2);
}
if (!installed()) {
  console.log('Installing the packages…');
  // On Windows npm is a script that only a shell starts.
  const status = run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'], process.platform === 'win32');
  if (status !== 0) process.exit(status);
}
// Ctrl+C reaches the tool as well; this process only passes on how it ended.
process.on('SIGINT', () => {});
process.exit(run(process.execPath, ['--import', 'tsx', ...command, ...rest]));
