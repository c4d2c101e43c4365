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
  const children = [...running];
  running.clear();
  const ended = children.map((child) => new Promise((resolve) => child.once('exit', resolve)));
  children.forEach((child) => signal(child, 'SIGTERM'));
  await Promise.race([Promise.all(ended), new Promise((resolve) => setTimeout(resolve, 3000))]);
  children.forEach((child) => signal(child, 'SIGKILL'));
}

const stop = (code) => void endAll().then(() => process.exit(code));
process.once('SIGINT', () => stop(130));
process.once('SIGTERM', () => stop(143));
process.once('SIGHUP', () => stop(129));

// npm's shell does not pass on the signal that ends it.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && stop(143), 500).unref();

/**
 * Starts `node` with these arguments. `onOutput` gets all that it prints, `onExit` its exit code when it
 * ends by itself.
 */
export function startNode(args, { env = {}, onOutput, onExit }) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: !isWindows,
  });
  running.add(child);
  child.stdout.setEncoding('utf8').on('data', onOutput);
  child.stderr.setEncoding('utf8').on('data', onOutput);
  child.once('close', (code) => {
    if (running.delete(child)) onExit(code);
  });
}
