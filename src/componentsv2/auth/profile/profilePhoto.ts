/*
 * Builds the profile fields for a picture, either a random hosted avatar or the user's own photo.
 */
import type { ProfileFields } from '../../../api/profile';
import { servers } from '../../../core/config';
import type { PickedImage } from '../../../ui/permissions/CustomCamera';
import { photoFile } from '../../../ui/permissions/photoFile';

/** The hosted avatars are numbered. */
const FIRST_AVATAR = 8;
const LAST_AVATAR = 84;

export function getRandomAvatar(): string {
  // The `+ 1` makes the last avatar reachable: 84 - 8 + 1 gives 77 values, so the offset runs from
  // 0 to 76 and the number from 8 to 84.
  const number = FIRST_AVATAR + Math.floor(Math.random() * (LAST_AVATAR - FIRST_AVATAR + 1));
  return `${servers.productionFiles.url}/default-profile-image/${number}.png`;
}

export const getAvatarFields = (address: string): ProfileFields => ({
  profile_image: address,
  file_name: 'default.png',
  is_base64: false,
});

export const getPhotoFields = (photo: PickedImage): ProfileFields => ({
  profile_image: photo.source,
  ...photoFile(photo),
});
