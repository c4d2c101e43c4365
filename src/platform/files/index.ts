import BlobUtil from 'react-native-blob-util';
import { loadByManager } from './downloadManager';
import { findPicture, savePicture } from './pictures';
import type { Files } from './types';

const { CacheDir, PictureDir, LegacyDownloadDir } = BlobUtil.fs.dirs;
/** The app has a folder of its own in `pictures`; `downloads` is the phone's. */
const folders = { pictures: PictureDir, downloads: LegacyDownloadDir };

const withoutScheme = (path: string) => path.replace(/^file:\/\//, '');

export const files: Files = {
  async download({ url, fileName, folder = 'pictures', mimeType, title, description }) {
    const file = await loadByManager(url, {
      notification: true,
      path: `${folders[folder]}/${fileName}`,
      mime: mimeType,
      title,
      description,
    });
    return file.path();
  },
  async keepPicture(url, fileName) {
    const path = `${CacheDir}/${fileName}`;
    if (await BlobUtil.fs.exists(path)) return;
    await BlobUtil.config({ path }).fetch('GET', url);
  },
  findPicture,
  savePicture,
  async open(path, mimeType) {
    await BlobUtil.android.actionViewIntent(path, mimeType);
  },
  async readBase64(address) {
    if (!/^https?:/.test(address)) return BlobUtil.fs.readFile(withoutScheme(address), 'base64');
    // Without a file of its own the answer stays in memory; the header keeps it as it was sent.
    const answer = await BlobUtil.fetch('GET', address, { 'RNFB-Response': 'base64' });
    const { status } = answer.info();
    if (status !== 200) throw new Error(`The server answered ${status}`);
    return answer.base64() as string;
  },
  async size(path) {
    const { size } = await BlobUtil.fs.stat(withoutScheme(path));
    return Number(size);
  },
  async remove(path) {
    await BlobUtil.fs.unlink(withoutScheme(path));
  },
};
