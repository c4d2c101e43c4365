import { mkdirSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import BlobUtil from 'react-native-blob-util';

import { ClearCacheModule } from './index';

/** Uses real folders. The library returns numbers as strings. */
jest.mock('react-native-blob-util', () => {
  const fs = jest.requireActual<typeof import('node:fs')>('node:fs');
  const { tmpdir } = jest.requireActual<typeof import('node:os')>('node:os');
  const stat = (folder: string, filename: string) => {
    const path = `${folder}/${filename}`;
    const stats = fs.statSync(path);
    return {
      path,
      filename,
      size: String(stats.size),
      lastModified: String(stats.mtimeMs),
      type: stats.isFile() ? 'file' : 'directory',
    };
  };
  const createFolder = (name: string) => fs.mkdtempSync(`${tmpdir()}/${name}-`);
  return {
    fs: {
      dirs: { CacheDir: createFolder('cache'), PictureDir: createFolder('pictures') },
      lstat: async (folder: string) => fs.readdirSync(folder).map((name) => stat(folder, name)),
      unlink: async (path: string) => fs.rmSync(path, { recursive: true }),
    },
  };
});

jest.mock('expo-image', () => ({ Image: { clearDiskCache: async () => true } }));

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

test('clearing keeps the folder of the image library and the latest APK', async () => {
  const { CacheDir, PictureDir } = BlobUtil.fs.dirs;
  mkdirSync(`${CacheDir}/image_manager_disk_cache`, { recursive: true });
  for (const name of ['last.apk', 'latest.apk']) writeFileSync(`${PictureDir}/${name}`, '');
  const lastWeek = Date.now() / 1000 - 7 * 24 * 3600;
  utimesSync(`${PictureDir}/last.apk`, lastWeek, lastWeek);
  await ClearCacheModule.clearAppCache();
  expect(readdirSync(CacheDir)).toEqual(['image_manager_disk_cache']);
  expect(readdirSync(PictureDir)).toEqual(['latest.apk']);
  for (const folder of [CacheDir, PictureDir]) rmSync(folder, { recursive: true });
});
