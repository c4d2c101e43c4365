import type { Actions } from '../../../api';
import { gallery } from '../../../platform/gallery';
import type { CropOptions, PickedPicture } from '../../../platform/gallery/types';

/**
 * Opens the phone's gallery. Returns null if the user cancels, or has read that the photo could not
 * be opened: the file is damaged, the phone does not know its format, or has no space for a copy.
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
