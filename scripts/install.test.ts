import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { waitUntil } from '../test/waitUntil';

const folder = mkdtempSync(join(tmpdir(), 'install-'));
beforeAll(() => {
  cpSync('scripts', join(folder, 'scripts'), { recursive: true });
  const packages = { 'node_modules/dayjs': { version: '1.0.0' } };
  writeFileSync(join(folder, 'package-lock.json'), JSON.stringify({ packages }));
});
afterAll(() => rmSync(folder, { recursive: true }));

// Like npm, it continues after Ctrl-C.
const fakeNpm = `#!/bin/sh
[ "$1" = ping ] && exit
trap '' INT
touch started
sleep 1
touch finished
`;

const testOnUnix = process.platform === 'win32' ? test.skip : test;

testOnUnix('Ctrl-C ends npm, so that it does not disturb the next installation', async () => {
  writeFileSync(join(folder, 'npm'), fakeNpm, { mode: 0o755 });
  const installation = spawn(process.execPath, ['scripts/install.mjs'], {
    cwd: folder,
    env: { ...process.env, PATH: `${folder}:${process.env.PATH}` },
    detached: true,
  });
  await waitUntil(() => existsSync(join(folder, 'started')));
  process.kill(-installation.pid!, 'SIGINT');
  await once(installation, 'exit');
  await wait(1500);
  expect(existsSync(join(folder, 'finished'))).toBe(false);
});

// Like npm, it writes the list of packages at the end.
const slowNpm = `#!/bin/sh
[ "$1" = ping ] && exit
echo "$1" >> commands
sleep 1
cp package-lock.json node_modules/.package-lock.json
`;

testOnUnix('a second command during an update waits for it', async () => {
  const commands = join(folder, 'commands');
  mkdirSync(join(folder, 'node_modules'));
  writeFileSync(join(folder, 'node_modules/.package-lock.json'), '{ "packages": {} }');
  writeFileSync(join(folder, 'npm'), slowNpm, { mode: 0o755 });
  const env = { ...process.env, PATH: `${folder}:${process.env.PATH}` };
  const install = () =>
    new Promise((resolve) => {
      execFile(process.execPath, ['scripts/install.mjs'], { cwd: folder, env }, resolve);
    });
  const first = install();
  await waitUntil(() => existsSync(commands));
  expect(await Promise.all([first, install()])).toEqual([null, null]);
  expect(readFileSync(commands, 'utf8')).toBe('install\n');
});
