/*
 * Shows one side of an identity card in a box 200 high: a dashed button while there is no photo,
 * and the photo itself once there is one. The box keeps no state. The parent passes the photo in
 * and gets the same `onPress` from the empty box and from the retake button, so the parent decides
 * what a press opens.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { badgeIcons, icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { CardPhoto } from './acceptPhoto';

interface PhotoBoxProps {
  photo: CardPhoto;
  placeholder: number;
  label: string;
  /** Without it, the photo cannot be replaced. */
  retakeLabel?: string;
  onPress: () => void;
}

export function PhotoBox({ photo, placeholder, label, retakeLabel, onPress }: PhotoBoxProps) {
  // `imageName` alone decides whether there is a photo. One with `image` but an empty name would
  // still show the placeholder.
  if (!photo.imageName) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress}
        style={[styles.box, styles.empty]}
      >
        <Image source={placeholder} contentFit="contain" style={styles.picture} />
        <View style={styles.camera}>
          <Icon name={badgeIcons.camera} width={24} height={21} />
        </View>
        <TextView extraSmall opacity={0.8}>
          {label}
        </TextView>
      </Pressable>
    );
  }
  // The content comes first, because `acceptPhoto` deletes the file that `imageName` of a new
  // photo may point to. A photo on the server has no `image` and is loaded by its URL.
  return (
    <View style={styles.box}>
      <Image
        accessibilityLabel="Your photo"
        source={{ uri: photo.image ?? photo.imageName }}
        // An identity card must not stay in the phone's cache.
        cachePolicy="none"
        contentFit="contain"
        style={StyleSheet.absoluteFill}
      />
      {!!retakeLabel && (
        <LinearGradient colors={['transparent', '#000']} style={styles.strip}>
          <Pressable accessibilityRole="button" onPress={onPress} style={styles.again}>
            <Icon name={icons.refresh} width={20} height={20} />
            <TextView smallBold>{retakeLabel}</TextView>
          </Pressable>
        </LinearGradient>
      )}
    </View>
  );
}

/**
 * The camera badge's margin of -28 and the gap of 8 move it up by 20, so half of its 40 covers the
 * picture.
 */
const styles = StyleSheet.create({
  box: {
    height: 200,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: palette.modalBackground,
  },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#4D5466',
    backgroundColor: '#252C3D',
  },
  picture: { width: 150, height: 100 },
  camera: {
    width: 40,
    height: 40,
    marginTop: -28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: palette.primary,
  },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 44 },
  again: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
    paddingHorizontal: 12,
  },
});
