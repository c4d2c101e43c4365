import { Image, type ImageSource } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { palette } from '../../../ui/theme/palette';

interface LeagueKindCardProps {
  title: string;
  description: string;
  image: ImageSource;
  imageSize: { width: number; height: number };
  isChosen: boolean;
  /** The user cannot select this kind yet. A tap shows what is missing. */
  isDimmed?: boolean;
  onPress: () => void;
}

export const LeagueKindCard = (props: LeagueKindCardProps) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={props.title}
    aria-checked={props.isChosen}
    onPress={props.onPress}
    style={[styles.card, props.isChosen && styles.chosen, props.isDimmed && styles.faint]}
  >
    <View style={styles.scene}>
      <Image source={props.image} style={props.imageSize} />
    </View>
    <TextView h3 fontSize={18} style={props.isChosen && styles.title}>
      {props.title}
    </TextView>
    <TextView light align="center">
      {props.description}
    </TextView>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    ...card,
    alignItems: 'center',
    gap: 4,
    marginBottom: 12,
    paddingTop: 20,
    paddingBottom: 16,
    paddingHorizontal: 16,
    borderWidth: 2,
  },
  chosen: { borderColor: palette.secondary, backgroundColor: '#182A3A' },
  faint: { opacity: 0.5 },
  scene: { height: 88, alignItems: 'center', justifyContent: 'center' },
  title: { color: palette.secondary },
});
