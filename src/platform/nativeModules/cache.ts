import BlobUtil from 'react-native-blob-util';
import type { CacheModule } from './types';

const { fs } = BlobUtil;
const MEGABYTE = 1024 * 1024;

async function getFolderSize(folder: string): Promise<number> {
  // A folder may be removed in the meantime.
  const entries = await fs.lstat(folder).catch(() => []);
  const sizes = await Promise.all(
    entries.map(async ({ type, path, size }) =>
      type === 'directory' ? getFolderSize(path) : Number(size),
    ),
  );
  return sizes.reduce((sum, size) => sum + size, 0);
}

export const ClearCacheModule: CacheModule = {
  async getAppCacheSize() {
    return { size: (await getFolderSize(fs.dirs.CacheDir)) / MEGABYTE, unit: 'MB' };
  },
  async clearAppCache() {
    const entries = await fs.lstat(fs.dirs.CacheDir);
    await Promise.allSettled(entries.map(({ path }) => fs.unlink(path)));
  },
};
