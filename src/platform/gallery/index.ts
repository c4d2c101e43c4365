import ImagePicker, { type Image } from 'react-native-image-crop-picker';
import BlobUtil from 'react-native-blob-util';
import type { CropOptions, Gallery, PickedPicture } from './types';

const isCancel = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'E_PICKER_CANCELLED';

/** No server needs larger images. By default, the library keeps the original size. */
const maximumSize = {
  compressImageMaxWidth: 2048,
  compressImageMaxHeight: 2048,
  compressImageQuality: 0.8,
};

const getCropSettings = ({ title, size }: CropOptions) => ({
  cropperToolbarTitle: title,
  freeStyleCropEnabled: !size,
  includeBase64: true,
  forceJpg: true,
  ...(size ?? maximumSize),
});

/** The library leaves images here in full size, even proofs of address. */
const uncroppedFolder = `${BlobUtil.fs.dirs.CacheDir}/react-native-image-crop-picker`;

async function readPicture(choice: Promise<Image>): Promise<PickedPicture | null> {
  try {
    const picture = await choice;
    if (!picture.data) return null;
    return { uri: picture.path, base64: picture.data, fileName: picture.filename };
  } catch (error) {
    if (isCancel(error)) return null;
    throw error;
  } finally {
    BlobUtil.fs.unlink(uncroppedFolder).catch(() => {});
  }
}

export const gallery: Gallery = {
  pick: ({ crop, ...options }) =>
    readPicture(
      ImagePicker.openPicker({ mediaType: 'photo', cropping: crop, ...getCropSettings(options) }),
    ),
  crop: (uri, options) =>
    readPicture(
      ImagePicker.openCropper({ mediaType: 'photo', path: uri, ...getCropSettings(options) }),
    ),
};
