import type { Actions } from '../../../api';
import { gallery } from '../../../platform/gallery';
import type { CropOptions, PickedPicture } from '../../../platform/gallery/types';

/**
 * Opens the phone's gallery. Returns null if the user cancels. Shows an error message and returns
 * null if the photo cannot be opened: the file may be damaged, its format unknown or the phone
 * full.
 */
export const openGallery = (
  { errorMessage }: Pick<Actions, 'errorMessage'>,
  options: CropOptions,
): Promise<PickedPicture | null> =>
  gallery.pick({ ...options, crop: true }).catch(() => {
    const description = 'Choose another one, or take a new photo.';
    errorMessage({ title: 'Photo could not be opened', description }, 'Error');
    return null;
  });
