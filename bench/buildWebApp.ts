import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';
import { placeholderUrl } from '../e2e/serveApp';

const built = new Set<string>();

/** Builds a project for the browser, once per folder. Returns the folder. */
export function buildWebApp(
  project: string,
  folder: string,
  settings?: Record<string, string>,
): string {
  if (built.has(folder)) return folder;
  console.log('Building for the browser…');
  const env = {
    ...process.env,
    CI: 'true',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_SANDBOX_URL: placeholderUrl,
    ...settings,
  };
  const order = [resolve('node_modules/expo/bin/cli'), 'export', '-p', 'web'];
  const to = ['--output-dir', resolve(folder)];
  execFileSync(process.execPath, [...order, ...to], { cwd: project, env, stdio: 'pipe' });
  built.add(folder);
  return folder;
}
