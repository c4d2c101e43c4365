/*
 * A wide menu button with a title and a description on the left and a picture on the right, built
 * on `MenuCard`.
 */
import { Image, type ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { MenuCard } from './MenuCard';

interface OthersMenuCardProps {
  title: string;
  description: string;
  image: ImageSource | number;
  onPress: () => void;
}

export const OthersMenuCard = ({ title, description, image, onPress }: OthersMenuCardProps) => (
  <MenuCard onPress={onPress} style={styles.card}>
    <View style={styles.texts}>
      <TextView h3 truncate>
        {title}
      </TextView>
      <TextView extraSmall opacity={0.6} lineHeight={16}>
        {description}
      </TextView>
    </View>
    <Image source={image} style={styles.picture} />
  </MenuCard>
);

/**
 * `texts` takes the width that the picture leaves. The height is only a minimum, so a description
 * that wraps makes the card taller.
 */
const styles = StyleSheet.create({
  card: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 44, height: 44 },
});
