/**
 * Runs all checks, or those that are named. Other arguments go to their test runner: `npm test --
 * flows signIn`. A path alone runs its unit and component tests: `npm test -- src/core/format`.
 */
import { readdirSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { ensureChromium, installPackages, requireNode } from './setup.mjs';

requireNode();
await installPackages();
const { endAll, startNode } = await import('./processes.mjs');

const tsc = 'node_modules/ts7/bin/tsc';
const prettier = 'node_modules/prettier/bin/prettier.cjs';
const expo = 'node_modules/expo/bin/cli';
const jest = 'node_modules/jest/bin/jest.js';
const nodeTestOptions = ['--test', '--test-reporter=spec', '--test-force-exit'];
/** A placeholder. Tests replace it with the URL of their own sandbox. */
const EXPO_PUBLIC_SANDBOX_URL = 'http://sandbox.invalid';
const expoEnv = { CI: 'true', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const parts = {
  types: async (run) => {
    await run([tsc, '--noEmit']);
    await run([tsc, '--noEmit', '-p', 'tsconfig.web.json']);
  },
  lint: (run) => run(['node_modules/oxlint/bin/oxlint', '--type-aware']),
  format: (run) =>
    run([
      prettier,
      '--check',
      '.',
      '--log-level=warn',
      '--cache',
      '--cache-location=.cache/prettier',
    ]),
  logic: (run, filter) => run([jest, ...filter, '--selectProjects', 'logic']),
  ui: (run, filter) => run([jest, ...filter, '--selectProjects', 'ui']),
  android: async (run) => {
    // The same command that Gradle runs.
    const script = '.cache/android/index.js';
    const files = ['--bundle-output', script, '--sourcemap-output', `${script}.map`];
    const build = ['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'false'];
    await run([expo, ...build, '--entry-file', 'index.ts', ...files], {
      ...expoEnv,
      NODE_ENV: 'production',
      EXPO_PUBLIC_SANDBOX_URL,
    });
    const tests = ['android', 'compiler', 'routes'].map((name) => `phone/${name}.test.ts`);
    await run(['--import', 'tsx', ...nodeTestOptions, ...tests, 'plugins/androidProject.test.ts']);
  },
  flows: async (run, filter) => {
    const flows = readdirSync('e2e')
      .filter((name) => name.endsWith('.flow.ts') && name.match(filter.join('|')))
      .map((name) => `e2e/${name}`);
    if (flows.length === 0) throw new Error(`No flow in e2e/ is named ${filter.join(' or ')}.`);
    await ensureChromium();
    await run([expo, 'export', '-p', 'web', '--output-dir', '.cache/web'], {
      ...expoEnv,
      EXPO_PUBLIC_SANDBOX_URL,
    });
    await run(['--import', 'tsx', ...nodeTestOptions, '--test-concurrency=4', ...flows]);
  },
};

const words = process.argv.slice(2);
const names = words.filter((word) => word in parts);
const filter = words.filter((word) => !(word in parts));
const all = Object.keys(parts);
parts.tests = (run) => run([jest, ...filter]);
const selected = names.length > 0 ? names : filter.length > 0 ? ['tests'] : all;

/** Reads the numbers from the summaries of Jest and Node. Other commands count as one test. */
function count(output, succeeded) {
  const sum = (patterns) =>
    patterns
      .flatMap((pattern) => [...output.matchAll(pattern)])
      .reduce((all, [, n]) => all + +n, 0);
  const passed = sum([/^Tests: .*?(\d+) passed/gm, /^ℹ pass (\d+)/gm]);
  const failed = sum([/^Tests: .*?(\d+) failed/gm, /^ℹ fail (\d+)/gm]);
  if (succeeded) return { passed: Math.max(passed, 1), failed };
  return { passed, failed: Math.max(failed, 1) };
}

/** The output that is shown after a success: only the summary of a test runner. */
const getSummary = (output) => /^(Test Suites:|ℹ tests )[^]*/m.exec(output)?.[0] ?? '';

async function failAfterTimeout() {
  await wait(20 * 60_000, undefined, { ref: false });
  throw new Error('This did not end within twenty minutes.');
}

async function runPart(name) {
  const started = Date.now();
  let output = '';
  const run = (args, env = {}) =>
    new Promise((resolve, reject) => {
      const before = output;
      startNode(args, {
        env,
        onOutput: (text) => (output += text),
        onExit: (code) => {
          if (code !== 0) return reject(new Error(''));
          output = before + getSummary(output.slice(before.length));
          resolve();
        },
      });
    });
  let succeeded = true;
  try {
    await Promise.race([parts[name](run, filter), failAfterTimeout()]);
  } catch (error) {
    succeeded = false;
    output += error.message;
  }
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`${succeeded ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (output) console.log(output.trimEnd() + '\n');
  return count(output, succeeded);
}

// Only the first three run in parallel. Each of the others uses the whole machine.
const short = ['types', 'lint', 'format'];
const results = await Promise.all(selected.filter((name) => short.includes(name)).map(runPart));
for (const name of selected.filter((name) => !short.includes(name)))
  results.push(await runPart(name));
await endAll();
const total = (key) => results.reduce((sum, result) => sum + result[key], 0);
console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
process.exit(total('failed') > 0 ? 1 : 0);
