import { Image } from 'expo-image';

import { palette } from '../../ui/palette';

const side = palette.windowHeight <= 600 ? 80 : 120;

/** Greets a user whom the number has made known. */
export const UserPhoto = ({ source }: { source?: string }) => (
  <Image
    source={source}
    style={{
      width: side,
      height: side,
      borderRadius: side / 2,
      backgroundColor: 'rgba(255, 255, 255, 0.2)',
    }}
  />
);
