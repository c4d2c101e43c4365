import BlobUtil from 'react-native-blob-util';
import { downloadWithManager } from './downloadWithManager';
import type { Files, PictureDownload } from './types';

const { fs } = BlobUtil;

/**
 * Android's download manager parses the path as a URL, and would cut the name at these characters.
 */
const getPath = (fileName: string) =>
  `${fs.dirs.LegacyPictureDir}/${fileName.replace(/[%?#]/g, '_')}`;

/** Downloads continue after their screen is closed. */
const activeDownloads = new Map<string, PictureDownload>();

export const findPicture: Files['findPicture'] = async (fileName) => {
  const path = getPath(fileName);
  return !activeDownloads.has(path) && (await fs.exists(path)) ? path : undefined;
};

export const savePicture: Files['savePicture'] = (url, fileName, { isNotified = false } = {}) => {
  const path = getPath(fileName);
  const active = activeDownloads.get(path);
  if (active) return active;

  const download = downloadWithManager(url, { notification: isNotified, title: fileName, path });
  const waitUntilDone = async () => {
    try {
      await download;
      return path;
    } catch (error) {
      // Otherwise, the incomplete file would count as saved.
      await fs.unlink(path).catch(() => {});
      throw error;
    } finally {
      activeDownloads.delete(path);
    }
  };
  const picture = { done: waitUntilDone(), cancel: () => void download.cancel() };
  activeDownloads.set(path, picture);
  return picture;
};
