import { toDataUri } from '../../../core/dataUri';
import { files } from '../../../platform/files';
import type { PickedPicture } from '../../../platform/gallery/types';

export interface CardPhoto {
  /** The file of a new photo, or the URL of a photo on the server. */
  imageName: string;
  /** The content of a new photo, as a data URI. */
  image?: string;
}

const MAX_BYTES = 5_000_000;

/** Deletes the file, since photos of identity cards must not stay on the phone. */
export const deletePhotoFile = (path: string): Promise<void> => files.remove(path).catch(() => {});

/**
 * Deletes the picture's file and returns its content. Returns "large" if the server would refuse
 * it, and null if the file is missing.
 */
export async function acceptPhoto(
  picture: PickedPicture | null,
): Promise<CardPhoto | 'large' | null> {
  if (!picture?.uri) return null;
  const size = await files.getSize(picture.uri).catch(() => null);
  void deletePhotoFile(picture.uri);
  if (size === null) return null;
  if (size >= MAX_BYTES) return 'large';
  // In browsers, `uri` is a data URI, which is too long for a file name.
  const imageName = picture.uri.startsWith('data:') ? 'photo.jpg' : picture.uri;
  return { imageName, image: toDataUri(picture.base64) };
}
