import type { ProfileFields } from '../../api/profile';
import { bases } from '../../core/config';
import type { PickedImage } from '../../ui/CustomCamera';

/** The hosted avatars have numbers. */
const FIRST = 8;
const LAST = 84;

export function randomAvatar(): string {
  const number = FIRST + Math.floor(Math.random() * (LAST - FIRST + 1));
  return `${bases.productionFiles.url}/default-profile-image/${number}.png`;
}

export const avatarFields = (address: string): ProfileFields => ({
  profile_image: address,
  file_name: 'default.png',
  is_base64: false,
});

/** A browser's picture has no file, so it may have no name either. */
export const photoFields = ({ source, uri, fileName }: PickedImage): ProfileFields => ({
  profile_image: source,
  file_name: uri.startsWith('data:') ? (fileName ?? 'photo.jpg') : uri.split('/').at(-1),
  is_base64: true,
});
