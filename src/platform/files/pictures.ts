import BlobUtil from 'react-native-blob-util';
import { downloadWithManager } from './downloadWithManager';
import type { Files, PictureDownload } from './types';

const { fs } = BlobUtil;

/** The phone's download manager reads a path as an address, and would leave these out of the name. */
const getPath = (fileName: string) =>
  `${fs.dirs.LegacyPictureDir}/${fileName.replace(/[%?#]/g, '_')}`;

/** The phone's download manager goes on whatever becomes of the screen that asked. */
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
      // Half a picture would count as a saved one.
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
