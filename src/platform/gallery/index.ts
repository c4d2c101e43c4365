import ImagePicker from 'react-native-image-crop-picker';
import type { Gallery } from './types';

const isCancel = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'E_PICKER_CANCELLED';

export const gallery: Gallery = {
  async pick({ title, crop }) {
    try {
      const picture = await ImagePicker.openPicker({
        mediaType: 'photo',
        cropping: crop,
        cropperToolbarTitle: title,
        includeBase64: true,
        forceJpg: true,
      });
      if (!picture.data) return null;
      return { uri: picture.path, base64: picture.data, fileName: picture.filename };
    } catch (error) {
      if (isCancel(error)) return null;
      throw error;
    }
  },
};
