/*
 * Lets the user tick reasons for a rating, in the colours of the given score. The component keeps
 * no state: a tap passes a new list to `onChange`, and the parent has to hand it back as `chosen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { reasons, scores } from './scale';

interface ReasonChipsProps {
  /**
   * Counts from 1, so a score of 1 reads `scores[0]`. With 0, the lookup gives `undefined` and the
   * destructuring throws; the `!` only satisfies the type checker. Render this once there is a
   * score.
   */
  score: number;
  /** In the order in which they were chosen. */
  chosen: readonly string[];
  onChange: (chosen: string[]) => void;
}

export function ReasonChips({ score, chosen, onChange }: ReasonChipsProps) {
  const { colour, ink } = scores[score - 1]!;
  return (
    <View style={styles.part}>
      <TextView smallBold>Please tell us where we should practice! 👇</TextView>
      <View style={styles.chips}>
        {reasons.map((reason) => {
          const isChosen = chosen.includes(reason);
          // Filtering makes a copy, so the parent's list isn't changed. With A and B chosen, a tap
          // on A passes on B alone, and another tap gives B, A.
          const others = chosen.filter((each) => each !== reason);
          return (
            <Pressable
              key={reason}
              accessibilityRole="checkbox"
              aria-checked={isChosen}
              hitSlop={4}
              onPress={() => onChange(isChosen ? others : [...chosen, reason])}
              style={[styles.chip, isChosen && { borderColor: colour, backgroundColor: colour }]}
            >
              <TextView small={!isChosen} smallBold={isChosen} style={isChosen && { color: ink }}>
                {reason}
              </TextView>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { minHeight: 168, gap: 12, paddingHorizontal: 16, paddingVertical: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.divider,
    backgroundColor: palette.card,
  },
});
