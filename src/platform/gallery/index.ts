import ImagePicker, { type Image } from 'react-native-image-crop-picker';
import type { CropOptions, Gallery, PickedPicture } from './types';

const isCancel = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'E_PICKER_CANCELLED';

const settingsOf = ({ title, size }: CropOptions) => ({
  cropperToolbarTitle: title,
  freeStyleCropEnabled: !size,
  includeBase64: true,
  forceJpg: true,
  ...size,
});

async function chosen(choice: Promise<Image>): Promise<PickedPicture | null> {
  try {
    const picture = await choice;
    if (!picture.data) return null;
    return { uri: picture.path, base64: picture.data, fileName: picture.filename };
  } catch (error) {
    if (isCancel(error)) return null;
    throw error;
  }
}

export const gallery: Gallery = {
  pick: ({ crop, ...options }) =>
    chosen(ImagePicker.openPicker({ mediaType: 'photo', cropping: crop, ...settingsOf(options) })),
  crop: (uri, options) =>
    chosen(ImagePicker.openCropper({ mediaType: 'photo', path: uri, ...settingsOf(options) })),
};
