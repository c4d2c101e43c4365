import type { ProfileFields } from '../../../api/profile';
import { servers } from '../../../core/config';
import type { PickedImage } from '../../../ui/CustomCamera';
import { photoFile } from '../../../ui/photoFile';

/** The hosted avatars have numbers. */
const FIRST = 8;
const LAST = 84;

export function randomAvatar(): string {
  const number = FIRST + Math.floor(Math.random() * (LAST - FIRST + 1));
  return `${servers.productionFiles.url}/default-profile-image/${number}.png`;
}

export const avatarFields = (address: string): ProfileFields => ({
  profile_image: address,
  file_name: 'default.png',
  is_base64: false,
});

export const photoFields = (photo: PickedImage): ProfileFields => ({
  profile_image: photo.source,
  ...photoFile(photo),
});
