import BlobUtil, { type FetchBlobResponse, type StatefulPromise } from 'react-native-blob-util';
import { REQUEST_TIMEOUT } from '../fetchWithTimeout';
import { getZorvaniPlatform } from '../zorvaniPlatform';
import { downloadWithManager } from './downloadWithManager';
import { findPicture, savePicture } from './pictures';
import type { Files } from './types';

const { CacheDir, PictureDir, LegacyDownloadDir } = BlobUtil.fs.dirs;
/** `pictures` belongs to the app, `downloads` is shared by all apps. */
const folders = { pictures: PictureDir, downloads: LegacyDownloadDir };

/** The library has no timeout for stalled downloads, and saves error responses like files. */
async function waitForDownload(
  download: StatefulPromise<FetchBlobResponse>,
): Promise<FetchBlobResponse> {
  const timer = setTimeout(() => void download.cancel(), REQUEST_TIMEOUT);
  try {
    const response = await download;
    const { status } = response.info();
    if (status !== 200) throw new Error(`The server answered ${status}`);
    return response;
  } finally {
    clearTimeout(timer);
  }
}

const withoutScheme = (path: string) => path.replace(/^file:\/\//, '');

export const files: Files = {
  async download({ url, fileName, folder = 'pictures', mimeType, title, description }) {
    const file = await downloadWithManager(url, {
      notification: true,
      path: `${folders[folder]}/${fileName}`,
      mime: mimeType,
      title,
      description,
    });
    return file.path();
  },
  async cachePicture(url, fileName) {
    const path = `${CacheDir}/${fileName}`;
    if (await BlobUtil.fs.exists(path)) return;
    try {
      await waitForDownload(BlobUtil.config({ path }).fetch('GET', url));
    } catch (error) {
      // Otherwise, the incomplete file would be used next time.
      await BlobUtil.fs.unlink(path).catch(() => {});
      throw error;
    }
  },
  findPicture,
  savePicture,
  async open(path, mimeType) {
    await BlobUtil.android.actionViewIntent(path, mimeType);
  },
  async readBase64(uri) {
    if (!/^https?:/.test(uri)) return BlobUtil.fs.readFile(withoutScheme(uri), 'base64');
    // Without a path, the response stays in memory. The header returns it as base64.
    const response = await waitForDownload(
      BlobUtil.fetch('GET', uri, { 'RNFB-Response': 'base64' }),
    );
    return response.base64() as string;
  },
  async getSize(path) {
    const { size } = await BlobUtil.fs.stat(withoutScheme(path));
    return Number(size);
  },
  isOwnApk: async (path) => getZorvaniPlatform().isOwnApk(path),
  async remove(path) {
    await BlobUtil.fs.unlink(withoutScheme(path));
  },
};
