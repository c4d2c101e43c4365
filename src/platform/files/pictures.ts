import BlobUtil from 'react-native-blob-util';
import { downloadWithManager } from './downloadManager';
import type { Files, SavedPicture } from './types';

const { fs } = BlobUtil;

/** The phone's download manager reads a path as an address, and would leave these out of the name. */
const pathOf = (fileName: string) =>
  `${fs.dirs.LegacyPictureDir}/${fileName.replace(/[%?#]/g, '_')}`;

/** The phone's download manager goes on whatever becomes of the screen that asked. */
const onTheirWay = new Map<string, SavedPicture>();

export const findPicture: Files['findPicture'] = async (fileName) => {
  const path = pathOf(fileName);
  return !onTheirWay.has(path) && (await fs.exists(path)) ? path : undefined;
};

export const savePicture: Files['savePicture'] = (url, fileName, { isNotified = false } = {}) => {
  const path = pathOf(fileName);
  const known = onTheirWay.get(path);
  if (known) return known;

  const download = downloadWithManager(url, { notification: isNotified, title: fileName, path });
  const finish = async () => {
    try {
      await download;
      return path;
    } catch (error) {
      // Half a picture would count as a saved one.
      await fs.unlink(path).catch(() => {});
      throw error;
    } finally {
      onTheirWay.delete(path);
    }
  };
  const picture = { done: finish(), cancel: () => void download.cancel() };
  onTheirWay.set(path, picture);
  return picture;
};
