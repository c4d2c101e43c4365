import { Image } from 'expo-image';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LevelBadge } from './LevelBadge';

export interface ProfilePicProps {
  src?: string | null;
  /** The first size that is set is used. The default is the smallest. */
  sm?: boolean;
  md?: boolean;
  lg?: boolean;
  xl?: boolean;
  /** The colour of the border and the level badge. */
  fillColor?: string;
  userLevel?: number | string | null;
  matchLobby?: boolean;
  style?: StyleProp<ViewStyle>;
}

type Size = Pick<ProfilePicProps, 'sm' | 'md' | 'lg' | 'xl'>;

const getPictureSize = ({ sm, md, lg, xl }: Size): number =>
  (sm && 30) || (md && 40) || (lg && 50) || (xl && 80) || 25;

/** In points: the size of the badge, and how far it extends below the picture. */
function getBadgeSize({ md, lg, xl }: Size): [side: number, drop: number] {
  if (md) return [20, 6];
  if (lg) return [24, 8];
  return xl ? [28, 14] : [16, 3];
}

export function ProfilePic(props: ProfilePicProps) {
  const { src, fillColor, userLevel, matchLobby, style } = props;
  const pictureSize = getPictureSize(props);
  const frame = { width: pictureSize, height: pictureSize };
  const [size, overhang] = getBadgeSize(props);
  const border = { borderWidth: pictureSize > 25 ? 1 : 0, borderColor: fillColor || 'transparent' };

  return (
    <View style={[styles.frame, frame, style]}>
      {!!src && (
        // Keeps a reused list row from showing the previous user until the new image is loaded.
        <Image
          source={src}
          recyclingKey={src}
          style={[frame, border, { borderRadius: pictureSize / 2 }]}
        />
      )}
      {!!userLevel && (
        <LevelBadge
          level={userLevel}
          size={size}
          color={fillColor || '#CE00A4'}
          light={matchLobby}
          style={{ position: 'absolute', bottom: -overhang }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});
