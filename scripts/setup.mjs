/** Installs what the project needs to run. Uses no packages, since they may be missing. */
import { spawn } from 'node:child_process';
import {
  accessSync,
  constants,
  existsSync,
  mkdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { delimiter, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Exits with a message that tells the user what to do. */
export function giveUp(advice) {
  console.error(`\n${advice}\n`);
  process.exit(1);
}

export function requireNode() {
  const required = '20.19.4';
  const [major, minor, patch] = process.versions.node.split('.').map(Number);
  const [a, b, c] = required.split('.').map(Number);
  if ((major - a || minor - b || patch - c) < 0) {
    giveUp(
      `Zorvani needs Node ${required} or newer, and this is ${process.versions.node}: install a newer Node and run this again.`,
    );
  }
}

/** Runs a command, and resolves with its exit code and output. */
function collect(command, args, options = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ code: 1, output: error.message }));
    child.on('close', (code) => resolve({ code, output }));
  });
}

const readLock = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;

/** npm writes this list only after a complete installation. */
function packagesAreMissing() {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return true;
  const installed = readLock('node_modules/.package-lock.json');
  return Object.entries(readLock('package-lock.json')).some(
    ([path, { version, optional }]) =>
      path !== '' && !optional && installed[path]?.version !== version,
  );
}

async function npm(command) {
  // After Ctrl-C, npm would go on in the background, and disturb the next installation.
  const { start } = await import('./processes.mjs');
  const options = '--loglevel=error --fetch-retries=1 --fetch-retry-mintimeout=1000';
  return new Promise((resolve) => {
    let output = '';
    start(`npm ${command} ${options}`, [], {
      shell: true, // On Windows, npm is a batch file.
      onOutput: (text) => (output += text),
      onExit: (code) => resolve({ code, output }),
    });
  });
}

function requireNetwork(output) {
  if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH/.test(output)) {
    giveUp(
      'The packages could not be fetched: connect this machine to the npm registry and run this again.',
    );
  }
}

/** Waits until no other command installs packages: two at once damage each other's files. */
async function lockPackages() {
  const lock = join(root, '.cache/installing');
  const getAge = () => Date.now() - (statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? 0);
  // A command that was killed leaves the file, but no longer renews it.
  while (getAge() < 5000) await wait(200);
  const renew = () => writeFileSync(lock, '');
  mkdirSync(join(root, '.cache'), { recursive: true });
  renew();
  const timer = setInterval(renew, 1000);
  return () => {
    clearInterval(timer);
    rmSync(lock, { force: true });
  };
}

export async function installPackages() {
  if (!packagesAreMissing()) return;
  console.log('Installing packages (about a minute)…');
  const unlock = await lockPackages();
  process.once('exit', unlock);
  if (packagesAreMissing()) await install();
  process.off('exit', unlock);
  unlock();
}

async function install() {
  // `npm install` would need a minute to notice a missing connection.
  requireNetwork((await npm('ping')).output);
  const modules = join(root, 'node_modules');
  const installedList = join(modules, '.package-lock.json');
  const isUpdate = existsSync(installedList);
  // If the update is interrupted, the next installation starts from scratch.
  rmSync(installedList, { force: true });
  const command = isUpdate ? 'install' : 'ci';
  const { code, output } = await npm(`${command} --ignore-scripts --no-audit --no-fund --no-save`);
  // Some versions of npm report success although they have given up.
  if (code === 0 && !packagesAreMissing()) return;
  if (!isUpdate) rmSync(modules, { recursive: true, force: true });
  requireNetwork(output);
  giveUp(`The packages could not be installed. npm says:\n${output.trim()}`);
}

function onPath(names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // Not in this folder.
      }
    }
  }
  return undefined;
}

export const findChromium = () =>
  process.env.CHROMIUM ||
  onPath(['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) ||
  [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    'C:/Program Files/Google/Chrome/Application/chrome.exe',
    'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
  ].find((path) => existsSync(path));

/** The flows need a browser. Installs Debian's package if that works without a password. */
export async function ensureChromium() {
  if (findChromium()) return;
  if (process.getuid?.() === 0 && onPath(['apt-get'])) {
    console.log('Installing Chromium…');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    await collect('apt-get', ['update', '-qq'], { env });
    const { output } = await collect(
      'apt-get',
      ['install', '-y', '-qq', '--no-install-recommends', 'chromium'],
      { env },
    );
    if (findChromium()) return;
    throw new Error(`Chromium could not be installed: ${output.trim().split('\n').pop()}`);
  }
  throw new Error('No Chromium found: install it, or name one with CHROMIUM=/path/to/chromium.');
}
