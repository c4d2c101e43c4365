/** Child processes that always end with the command that has started them. */
import { spawn } from 'node:child_process';
import { root } from './setup.mjs';

const running = new Set();
const isWindows = process.platform === 'win32';

/** Each child has its own process group, so that its children receive the signal, too. */
function signal(child, name) {
  try {
    if (isWindows) child.kill(name);
    else process.kill(-child.pid, name);
  } catch {
    // The process has already ended.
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

// npm's shell doesn't pass on the signal that ends it.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && stop(143), 500).unref();

/**
 * Starts a command. `onOutput` receives all output, and `onExit` the exit code if the process ends
 * by itself.
 */
export function start(command, args, { env = {}, shell = false, onOutput, onExit }) {
  const child = spawn(command, args, {
    cwd: root,
    env: { ...process.env, ...env },
    shell,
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

export const startNode = (args, options) => start(process.execPath, args, options);
