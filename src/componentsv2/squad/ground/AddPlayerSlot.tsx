import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { plus } from '../../../imagesv2/squad/plus';
import { Icon } from '../../../ui/Icon';
import { tileSize, tileStyles } from './tileStyles';

interface AddPlayerSlotProps {
  /** The title of the row with the open slot. */
  title: string;
  onPress?: () => void;
}

export const AddPlayerSlot = ({ title, onPress }: AddPlayerSlotProps) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    accessibilityLabel={`Empty slot: ${title}`}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [tileStyles.tile, pressed && styles.pressed]}
  >
    <Image source={require('../../../imagesv2/squad/empty-place.svg')} style={styles.jersey} />
    <View style={styles.place}>{onPress && <Icon name={plus} width={20} height={20} />}</View>
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  jersey: { width: tileSize.logo, height: tileSize.logo },
  place: {
    alignSelf: 'stretch',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 4,
    backgroundColor: 'rgba(10, 16, 32, 0.4)',
  },
});
