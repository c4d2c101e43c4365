import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { waitUntil } from '../test/waitUntil';

const folder = mkdtempSync(join(tmpdir(), 'install-'));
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
  cpSync('scripts', join(folder, 'scripts'), { recursive: true });
  const packages = { 'node_modules/dayjs': { version: '1.0.0' } };
  writeFileSync(join(folder, 'package-lock.json'), JSON.stringify({ packages }));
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
