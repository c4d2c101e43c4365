import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type SquadMarkName = keyof typeof marks;

interface SquadMarkProps {
  role: SquadMarkName;
  size?: number;
  style?: StyleProp<ImageStyle>;
}

const marks = {
  captain: { source: require('../../imagesv2/candvc/captain.svg'), label: 'Captain' },
  viceCaptain: { source: require('../../imagesv2/candvc/vice_captain.svg'), label: 'Vice-captain' },
  superSub: { source: require('../../imagesv2/candvc/supersub.svg'), label: 'Supersub' },
  /** The player whom the supersub replaces. */
  replaced: {
    source: require('../../imagesv2/candvc/supersub.svg'),
    label: 'Replaced by the supersub',
  },
};

/** The badge of a player with a special role in a squad. */
export function SquadMark({ role, size = 16, style }: SquadMarkProps) {
  const { source, label } = marks[role];
  return (
    <Image
      source={source}
      accessibilityLabel={label}
      style={[{ width: size, height: size }, style]}
    />
  );
}
