import { Image, type ImageSource } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { menuCard } from './menuCard';

interface OthersMenuCardProps {
  title: string;
  description: string;
  image: ImageSource | number;
  onPress: () => void;
}

/** As wide as the page. */
export const OthersMenuCard = ({ title, description, image, onPress }: OthersMenuCardProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [menuCard.box, styles.card, pressed && menuCard.pressed]}
  >
    <View style={styles.texts}>
      <TextView h3 truncate>
        {title}
      </TextView>
      <TextView extraSmall opacity={0.6} lineHeight={16}>
        {description}
      </TextView>
    </View>
    <Image source={image} style={styles.picture} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: { height: 72, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 44, height: 44 },
});
