import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

interface MissionPictureProps {
  /** In percent. */
  percentage: number;
  card?: string;
  cover?: string;
  width: number;
  height: number;
  /** In points: how much smaller the card is than its cover, on each side. */
  cardInset?: { left: number; top: number };
}

/** A card with a cover, which disappears from the top as the mission progresses. */
export const MissionPicture = (props: MissionPictureProps) => {
  const { percentage, card, cover, width, height, cardInset = { left: 0, top: 0 } } = props;
  const { left, top } = cardInset;
  return (
    <View style={{ width, height }}>
      <Image
        source={card || require('../../imagesv2/streaks/king_card-orrange.svg')}
        style={{ position: 'absolute', left, right: left, top, bottom: top }}
      />
      <View style={[styles.rest, { height: `${Math.max(100 - percentage, 0)}%` }]}>
        <Image
          source={cover || require('../../imagesv2/streaks/wrapper.svg')}
          style={[styles.cover, { width, height }]}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  rest: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  cover: { position: 'absolute', left: 0, bottom: 0 },
});
