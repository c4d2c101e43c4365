import { Pressable, StyleSheet, View } from 'react-native';

import { ClubEmblem } from '../../../ui/game/ClubEmblem';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';

interface ClubPictureAreaProps {
  /** The URL of the selected picture, or of the club's current one. */
  preview?: string;
  level?: number;
  onPress: () => void;
}

export const ClubPictureArea = ({ preview, level, onPress }: ClubPictureAreaProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Upload club dp"
    onPress={onPress}
    style={({ pressed }) => [styles.area, pressed && styles.pressed]}
  >
    <ClubEmblem picture={preview} level={level ?? 1} width={100} />
    <View style={styles.pencil}>
      <Icon name={icons.edit} width={20} height={20} />
    </View>
    {!preview && (
      <TextView extraSmall opacity={0.6} mt={8}>
        Upload club dp
      </TextView>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'center', alignItems: 'center', paddingTop: 24, paddingBottom: 20 },
  pressed: { opacity: 0.7 },
  pencil: {
    position: 'absolute',
    top: 68,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(5, 16, 38, 0.7)',
  },
});
