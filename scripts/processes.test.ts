import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';

const service = `
process.on('SIGTERM', () => setTimeout(process.exit, 1000));
setInterval(() => {}, 1000);
console.log(process.pid);
`;
const command = `
import { startNode } from './scripts/processes.mjs';
const onOutput = (text) => process.stdout.write(text);
startNode(['-e', ${JSON.stringify(service)}], { onOutput, onExit() {} });
`;

const testOnUnix = process.platform === 'win32' ? test.skip : test;

testOnUnix('Ctrl-C ends the services, even if the signal arrives twice', async () => {
  const running = spawn(process.execPath, ['--input-type=module', '-e', command]);
  const [pid] = await once(running.stdout, 'data');
  running.kill('SIGINT');
  await wait(100);
  running.kill('SIGINT');
  await once(running, 'exit');
  expect(() => process.kill(Number(pid), 0)).toThrow('ESRCH');
});
