import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { palette } from '../../../ui/theme/palette';
import { useReactionAnimations } from './useReactionAnimations';

interface ReactionPickerProps {
  catalogue: readonly ReactionCatalogueEntry[];
  current?: number;
  onPick: (reactionId: number) => void;
}

export function ReactionPicker({ catalogue, current, onPick }: ReactionPickerProps) {
  const animations = useReactionAnimations(catalogue);
  return (
    <View style={styles.choices}>
      {catalogue.map(({ reactionId: id = 0, url, jsonURL = '' }) => {
        const animation = animations[jsonURL];
        return (
          <Pressable
            key={id}
            accessibilityRole="button"
            accessibilityLabel={`Reaction ${id}`}
            accessibilityState={{ selected: id === current }}
            onPress={() => onPick(id)}
            style={styles.choice}
          >
            {animation ? (
              <LottieLoader source={animation} loop />
            ) : (
              <Image source={url} style={styles.still} />
            )}
            {id === current && <View style={styles.dot} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    // Fits six reactions in a row on phones that are 360 points wide.
    marginHorizontal: -4,
  },
  choice: { width: 50, height: 50 },
  still: { width: '100%', height: '100%' },
  dot: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: palette.secondary,
  },
});
