import BlobUtil from 'react-native-blob-util';
import type { CacheModule } from './types';

const { fs } = BlobUtil;
const MEGABYTE = 1024 * 1024;

async function bytesIn(folder: string): Promise<number> {
  // What is being written or removed just now does not count.
  const entries = await fs.lstat(folder).catch(() => []);
  const sizes = await Promise.all(
    entries.map(async ({ type, path, size }) =>
      type === 'directory' ? bytesIn(path) : Number(size),
    ),
  );
  return sizes.reduce((sum, size) => sum + size, 0);
}

export const ClearCacheModule: CacheModule = {
  async getAppCacheSize() {
    return { size: (await bytesIn(fs.dirs.CacheDir)) / MEGABYTE, unit: 'MB' };
  },
  async clearAppCache() {
    const held = await fs.lstat(fs.dirs.CacheDir);
    await Promise.allSettled(held.map(({ path }) => fs.unlink(path)));
  },
};
