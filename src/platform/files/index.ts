import BlobUtil from 'react-native-blob-util';
import type { Files } from './types';

const { PictureDir, LegacyDownloadDir } = BlobUtil.fs.dirs;
/** The second is the one that the phone's owner knows. */
const folders = { pictures: PictureDir, downloads: LegacyDownloadDir };

export const files: Files = {
  async download({ url, fileName, folder = 'pictures', mimeType, title, description }) {
    const file = await BlobUtil.config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        path: `${folders[folder]}/${fileName}`,
        mime: mimeType,
        title,
        description,
      },
    }).fetch('GET', url);
    return file.path();
  },
  async keepPicture(url, fileName) {
    const path = `${PictureDir}/${fileName}`;
    if (await BlobUtil.fs.exists(path)) return;
    const addAndroidDownloads = { useDownloadManager: true, notification: false, path };
    await BlobUtil.config({ fileCache: true, addAndroidDownloads }).fetch('GET', url);
  },
  async open(path, mimeType) {
    await BlobUtil.android.actionViewIntent(path, mimeType);
  },
};
