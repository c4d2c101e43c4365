import type { PickedImage } from './CustomCamera';

/**
 * What every upload says of a picked photo, beside the photo itself. A browser's picture has no file, so
 * it may have no name either.
 */
export const photoFile = ({ uri, fileName }: PickedImage) => ({
  file_name: uri.startsWith('data:') ? (fileName ?? 'photo.jpg') : uri.split('/').at(-1),
  is_base64: true,
});
