/*
 * Draws one step of the sharing instructions, with its picture beside the texts passed as
 * children. The same picture appears a second time, large and faint, as decoration at the right
 * edge.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { card } from '../../../ui/theme/card';

/**
 * The keys are the values allowed for `picture`, so adding a picture here also extends the prop's
 * type.
 */
const pictures = {
  article: require('../../../imagesv2/rewards/how-article.svg'),
  tag: require('../../../imagesv2/rewards/how-tag.svg'),
  money: require('../../../imagesv2/rewards/how-bonus.svg'),
};

interface HowToShareProps {
  picture: keyof typeof pictures;
  children: ReactNode;
}

export const HowToShare = ({ picture, children }: HowToShareProps) => (
  <View style={styles.step}>
    <Image source={pictures[picture]} style={styles.faint} />
    <Image source={pictures[picture]} style={styles.picture} />
    <View style={styles.texts}>{children}</View>
  </View>
);

/**
 * `overflow: 'hidden'` cuts off the part of the faint picture that reaches 20 past the edge.
 */
const styles = StyleSheet.create({
  step: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    overflow: 'hidden',
  },
  faint: { position: 'absolute', right: -20, width: 96, height: 96, opacity: 0.08 },
  picture: { width: 44, height: 44 },
  texts: { flex: 1, gap: 4 },
});
