import { Image } from 'expo-image';

import type { ClubStanding } from '../../api/clubs';

interface ClubPictureProps {
  club: ClubStanding;
  size: number;
}

export const ClubPicture = ({ club, size }: ClubPictureProps) => (
  <Image
    source={
      club.dp && club.club_name ? club.dp : require('../../imagesv2/standings/retired_club.svg')
    }
    recyclingKey={club.dp}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);
