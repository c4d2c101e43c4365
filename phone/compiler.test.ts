import { execFile } from 'node:child_process';
import { test } from 'node:test';
import { promisify } from 'node:util';
import { bundle } from './phone';

const folders: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin',
  linux: 'linux64-bin',
  win32: 'win64-bin',
};

void test('Hermes compiles the Android bundle', async () => {
  const compiler = `node_modules/hermes-compiler/hermesc/${folders[process.platform]}/hermesc`;
  const output = ['-emit-binary', '-out', bundle.replace('.js', '.hbc')];
  await promisify(execFile)(compiler, ['-w', '-O0', ...output, bundle]);
});
