import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import BlobUtil from 'react-native-blob-util';

import { ClearCacheModule } from './index';

/** Uses a real folder. The library returns sizes as strings. */
jest.mock('react-native-blob-util', () => {
  const fs = jest.requireActual<typeof import('node:fs')>('node:fs');
  const { tmpdir } = jest.requireActual<typeof import('node:os')>('node:os');
  const stat = (path: string) => {
    const { size } = fs.statSync(path);
    return { path, size: String(size), type: fs.statSync(path).isFile() ? 'file' : 'directory' };
  };
  return {
    fs: {
      dirs: { CacheDir: fs.mkdtempSync(`${tmpdir()}/cache-`) },
      lstat: async (folder: string) =>
        fs.readdirSync(folder).map((name) => stat(`${folder}/${name}`)),
      unlink: async (path: string) => fs.rmSync(path, { recursive: true }),
    },
  };
});

test('the size of the cache includes subfolders, and clearing removes them', async () => {
  const folder = BlobUtil.fs.dirs.CacheDir;
  mkdirSync(`${folder}/pictures/small`, { recursive: true });
  for (const name of ['answers', 'pictures/one', 'pictures/small/two']) {
    writeFileSync(`${folder}/${name}`, Buffer.alloc(1024 * 1024));
  }
  expect(await ClearCacheModule.getAppCacheSize()).toEqual({ size: 3, unit: 'MB' });
  await ClearCacheModule.clearAppCache();
  expect(readdirSync(folder)).toEqual([]);
  rmSync(folder, { recursive: true });
});
