import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

import { sameId, type Id } from '../../core/records/id';
import type { TossDetails } from '../../core/records/match';

interface TossMarkProps {
  toss?: TossDetails | null;
  team?: Id;
  style?: StyleProp<ImageStyle>;
}

const pictures: Record<string, number> = {
  Batting: require('../../imagesv2/squad/toss-bat.svg'),
  Fielding: require('../../imagesv2/squad/toss-ball.svg'),
};

/** The decision of the team that won the toss. Renders nothing for the other team. */
export function TossMark({ toss, team, style }: TossMarkProps) {
  const { team: winner, decision = '' } = toss ?? {};
  if (!(decision in pictures) || !sameId(team, winner)) return null;
  return (
    <Image
      source={pictures[decision]}
      accessibilityLabel={decision}
      style={[{ width: 16, height: 16 }, style]}
    />
  );
}
