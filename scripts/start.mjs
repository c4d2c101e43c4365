/** Runs the app in a browser, with a sandbox of its servers. Ctrl-C ends both. */
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { stripVTControlCharacters } from 'node:util';
import { giveUp, installPackages, requireNode } from './setup.mjs';

requireNode();
await installPackages();
const { endAll, startNode } = await import('./processes.mjs');

const canListen = (port, host) =>
  new Promise((resolve) => {
    const probe = createServer()
      // Some machines have no IPv6.
      .once('error', ({ code }) => resolve(['EADDRNOTAVAIL', 'EAFNOSUPPORT'].includes(code)))
      .listen(port, host, () => probe.close(() => resolve(true)));
  });

/**
 * Browsers may use either address of localhost. On macOS and Windows, a port that is taken there
 * can still be opened for the network.
 */
async function isFree(port) {
  for (const host of ['127.0.0.1', '::1', undefined]) {
    if (!(await canListen(port, host))) return false;
  }
  return true;
}

async function freePort(from) {
  for (let port = from; port < from + 100; port++) if (await isFree(port)) return port;
  return giveUp(`The ports from ${from} on are taken: name another with PORT=… npm start.`);
}

async function chooseAppPort() {
  const requestedPort = Number(process.env.PORT);
  if (!requestedPort) return freePort(8081);
  if (await isFree(requestedPort)) return requestedPort;
  return giveUp(
    `Port ${requestedPort} is taken: end what uses it, or name another with PORT=… npm start.`,
  );
}

function startService(name, args, env, onOutput) {
  let recentOutput = '';
  startNode(args, {
    env,
    onOutput: (text) => {
      recentOutput = (recentOutput + text).slice(-4000);
      onOutput(text);
    },
    onExit: async () => {
      await endAll();
      giveUp(`${recentOutput.trim()}\n\n${name} ended: the lines above say why.`);
    },
  });
}

async function fetchWhenReady(url) {
  for (;;) {
    try {
      return await (await fetch(url)).text();
    } catch {
      await wait(100);
    }
  }
}

/** Prints why code cannot be bundled, without the bundler's stack trace. */
function printBundleErrors(text) {
  if (!/^( ERROR |Unable to resolve )/m.test(stripVTControlCharacters(text))) return;
  console.log(text.replace(/^ {4}at .*\n?/gm, '').trimEnd());
}

const appPort = await chooseAppPort();
const app = `http://localhost:${appPort}`;
const sandboxPort = await freePort(appPort + 1);
const sandbox = `http://localhost:${sandboxPort}`;
let isReady = false;

console.log('Starting Zorvani…');
const watchCommand = ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false'];
startService(
  'The sandbox',
  [...watchCommand, 'sandbox/main.ts', '--port', String(sandboxPort)],
  {},
  // Shows one-time codes. If the sandbox cannot start, it waits for the next change of a file.
  (text) => (isReady || text.includes('Error')) && process.stdout.write(text),
);
startService(
  'The bundler',
  ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(appPort)],
  {
    CI: undefined, // With `CI`, the bundler would not watch the files.
    BROWSER: 'none',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_UNSTABLE_HEADLESS: '1', // Downloads no debugger, and does not announce the server in the network.
    EXPO_PUBLIC_SANDBOX_URL: sandbox,
  },
  printBundleErrors,
);

await fetchWhenReady(sandbox);
// Builds the bundle now, so that the first page does not have to wait for it.
const bundle = /<script src="([^"]+)"/.exec(await fetchWhenReady(app))?.[1];
if (bundle) await fetchWhenReady(new URL(bundle.replaceAll('&amp;', '&'), app));
isReady = true;
console.log(`\nZorvani is at ${app}\n`);
