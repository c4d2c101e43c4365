/** Child processes that never outlive the command which started them. */
import { spawn } from 'node:child_process';
import { root } from './setup.mjs';

const running = new Set();
const isWindows = process.platform === 'win32';

/** Each child leads a group of its own, so that whatever it starts ends with it. */
function signal(child, name) {
  try {
    if (isWindows) child.kill(name);
    else process.kill(-child.pid, name);
  } catch {
    // Ended already.
  }
}

export async function endAll() {
  const ended = [...running].map((child) => new Promise((resolve) => child.once('exit', resolve)));
  const groups = [...running];
  groups.forEach((child) => signal(child, 'SIGTERM'));
  await Promise.race([Promise.all(ended), new Promise((resolve) => setTimeout(resolve, 3000))]);
  groups.forEach((child) => signal(child, 'SIGKILL'));
}

for (const [name, code] of [
  ['SIGINT', 130],
  ['SIGTERM', 143],
  ['SIGHUP', 129],
]) {
  process.once(name, () => void endAll().then(() => process.exit(code)));
}

/** Starts `node` with these arguments; `onText` gets all that it prints. */
export function startNode(args, { env = {}, onText }) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: !isWindows,
  });
  running.add(child);
  child.stdout.setEncoding('utf8').on('data', onText);
  child.stderr.setEncoding('utf8').on('data', onText);
  child.once('exit', () => running.delete(child));
  return child;
}
