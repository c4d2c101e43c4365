import BlobUtil from 'react-native-blob-util';
import type { Files } from './types';

export const files: Files = {
  async download({ url, fileName, mimeType, title, description }) {
    const file = await BlobUtil.config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        path: `${BlobUtil.fs.dirs.PictureDir}/${fileName}`,
        mime: mimeType,
        title,
        description,
      },
    }).fetch('GET', url);
    return file.path();
  },
  async open(path, mimeType) {
    await BlobUtil.android.actionViewIntent(path, mimeType);
  },
};
