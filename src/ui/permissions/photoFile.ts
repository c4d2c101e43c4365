import type { PickedImage } from './CustomCamera';

/** The fields that describe a photo in an upload. In browsers, a photo may have no file name. */
export const photoFile = ({ uri, fileName }: PickedImage) => ({
  file_name: uri.startsWith('data:') ? (fileName ?? 'photo.jpg') : uri.split('/').at(-1),
  is_base64: true,
});
