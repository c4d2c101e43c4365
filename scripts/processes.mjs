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

let stopping;
const stop = (code) => void (stopping ??= endAll().then(() => process.exit(code)));
// Not `once`: Ctrl-C may arrive twice, from the terminal and from npm. The second signal would end
// this process before its children.
process.on('SIGINT', () => stop(130));
process.on('SIGTERM', () => stop(143));
process.on('SIGHUP', () => stop(129));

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
