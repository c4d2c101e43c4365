import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';
import { builtFor } from '../e2e/servedApp';

/** Builds a project for the browser into the folder, and gives that. */
export function build(project: string, folder: string, settings?: Record<string, string>): string {
  const env = {
    ...process.env,
    CI: 'true',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_SANDBOX_URL: builtFor,
    ...settings,
  };
  const order = [resolve('node_modules/expo/bin/cli'), 'export', '-p', 'web'];
  const to = ['--output-dir', resolve(folder)];
  execFileSync(process.execPath, [...order, ...to], { cwd: project, env, stdio: 'pipe' });
  return folder;
}
