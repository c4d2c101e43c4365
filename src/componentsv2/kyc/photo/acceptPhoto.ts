import { toDataUri } from '../../../core/dataUri';
import { files } from '../../../platform/files';
import type { PickedPicture } from '../../../platform/gallery/types';

/** The photo of a card. */
export interface CardPhoto {
  /** The file of a photo just taken, or where the operator keeps it. */
  imageName: string;
  /** The picture itself as a data address, where it was just taken. */
  image?: string;
}

const MAX_BYTES = 5_000_000;

/** Removes a photo from the phone: what is on it is for the operator alone. */
export const deletePhotoFile = (path: string): Promise<void> => files.remove(path).catch(() => {});

/**
 * Takes a picture over from its file, which goes. "large": it would not reach the operator. Nothing
 * comes of a picture whose file cannot be found.
 */
export async function acceptPhoto(
  picture: PickedPicture | null,
): Promise<CardPhoto | 'large' | null> {
  if (!picture?.uri) return null;
  const size = await files.getSize(picture.uri).catch(() => null);
  void deletePhotoFile(picture.uri);
  if (size === null) return null;
  if (size >= MAX_BYTES) return 'large';
  // In a browser the "file" is a data address, too long for a name.
  const imageName = picture.uri.startsWith('data:') ? 'photo.jpg' : picture.uri;
  return { imageName, image: toDataUri(picture.base64) };
}
