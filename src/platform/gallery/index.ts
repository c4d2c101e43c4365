import ImagePicker, { type Image } from 'react-native-image-crop-picker';
import BlobUtil from 'react-native-blob-util';
import type { CropOptions, Gallery, PickedPicture } from './types';

const { fs } = BlobUtil;

const isCancel = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'E_PICKER_CANCELLED';

/** No server needs larger images. By default, the library keeps the original size. */
const MAX_SIZE = 2048;
/** Keeps cards readable that are only a part of the photo. */
const MAX_UNCROPPED_SIZE = 2560;

const getSettings = (maxSize: number) => ({
  mediaType: 'photo' as const,
  includeBase64: true,
  compressImageMaxWidth: maxSize,
  compressImageMaxHeight: maxSize,
  // Below 1, the library always saves a new JPEG, so the app never deletes the user's own photo.
  compressImageQuality: 0.8,
});

const remove = (path: string) => void fs.unlink(path).catch(() => {});

/** Removes a copy that the library has saved in the app's own folder, and no file outside of it. */
const removeCopy = (path: string) => remove(`${fs.dirs.PictureDir}/${path.split('/').at(-1)}`);

// The library leaves images here in full size, even photos of identity cards.
/** In the app's cache on the shared storage, for which there is no constant. */
const pickedFolder = `${fs.dirs.PictureDir}/../../cache/temp`;
const croppedFolder = `${fs.dirs.CacheDir}/react-native-image-crop-picker`;

async function readPicture(choice: Promise<Image>): Promise<PickedPicture | null> {
  try {
    const picture = await choice;
    if (!picture.data) return null;
    return { uri: picture.path, base64: picture.data, fileName: picture.filename };
  } catch (error) {
    if (isCancel(error)) return null;
    throw error;
  } finally {
    remove(croppedFolder);
  }
}

/** Deletes the original immediately, since the user may swipe the app away while cropping. */
const openPicker = (settings: ReturnType<typeof getSettings>): Promise<Image> =>
  ImagePicker.openPicker(settings).finally(() => remove(pickedFolder));

async function cropImage(path: string, options: CropOptions): Promise<Image> {
  const { title, size, maxSize = MAX_SIZE } = options;
  const picture = await ImagePicker.openCropper({
    path,
    cropperToolbarTitle: title,
    freeStyleCropEnabled: !size,
    ...getSettings(maxSize),
    ...size,
  });
  // With a `size`, the library leaves another copy, and returns the name of that one.
  if (picture.filename) removeCopy(picture.filename);
  return picture;
}

/**
 * The crop screen cannot save HEIC and WebP, and needs 800 MB of memory for 108 megapixels. So it
 * gets a smaller JPEG.
 */
async function pickAndCrop(options: CropOptions): Promise<Image> {
  const { path } = await openPicker({ ...getSettings(MAX_UNCROPPED_SIZE), includeBase64: false });
  // On old phones, `path` may be the user's own file, such as a video that was picked as a photo.
  return cropImage(path, options).finally(() => removeCopy(path));
}

export const gallery: Gallery = {
  pick: ({ crop, ...options }) =>
    readPicture(crop ? pickAndCrop(options) : openPicker(getSettings(MAX_SIZE))),
  crop: (uri, options) => readPicture(cropImage(uri, options)),
};
