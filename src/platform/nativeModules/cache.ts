import { Image } from 'expo-image';
import BlobUtil from 'react-native-blob-util';
import type { CacheModule } from './types';

const { fs } = BlobUtil;
const MEGABYTE = 1024 * 1024;
/** In ms. */
const DAY = 24 * 60 * 60_000;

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
    const cached = await fs.lstat(fs.dirs.CacheDir);
    // The APKs of past updates and copies of photos, which Android never deletes.
    const pictures = await fs.lstat(fs.dirs.PictureDir).catch(() => []);
    const unused = [
      // The image library must clear its own folder. Otherwise, it would not find the images again
      // that it stores until the next start.
      ...cached.filter(({ filename }) => filename !== 'image_manager_disk_cache'),
      // The user may still install a new APK.
      ...pictures.filter(({ lastModified }) => Date.now() - Number(lastModified) > DAY),
    ];
    await Promise.allSettled([
      Image.clearDiskCache(),
      ...unused.map(({ path }) => fs.unlink(path)),
    ]);
  },
};
