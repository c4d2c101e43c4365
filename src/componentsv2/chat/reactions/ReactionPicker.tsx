import { Pressable, StyleSheet, View } from 'react-native';

import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { LottieLoader } from '../../../ui/LottieLoader';
import { palette } from '../../../ui/palette';
import type { ReactionAnimations } from './useReactionAnimations';

interface ReactionPickerProps {
  catalogue: readonly ReactionCatalogueEntry[];
  animations: ReactionAnimations;
  /** The user's reaction so far. */
  current?: number;
  onPick: (reactionId: number) => void;
}

export const ReactionPicker = (props: ReactionPickerProps) => (
  <View style={styles.choices}>
    {props.catalogue.map(({ reactionId: id = 0 }) => {
      const animation = props.animations[id];
      return (
        <Pressable
          key={id}
          accessibilityRole="button"
          accessibilityLabel={`Reaction ${id}`}
          accessibilityState={{ selected: id === props.current }}
          onPress={() => props.onPick(id)}
          style={styles.choice}
        >
          {animation && <LottieLoader source={animation} loop />}
          {id === props.current && <View style={styles.dot} />}
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    // Six have room beside each other on phones 360 wide.
    marginHorizontal: -4,
  },
  choice: { width: 50, height: 50 },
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
