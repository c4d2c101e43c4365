import { Pressable, StyleSheet } from 'react-native';

import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import type { Sorting } from './useStandings';

export const sortLabels: Record<Sorting, string> = { rank: 'Rank', time_joined: 'Time joined' };

const choices: readonly Sorting[] = ['rank', 'time_joined'];

interface SortSheetProps {
  isOpen: boolean;
  onClose: () => void;
  onChoose: (sort: Sorting) => void;
}

export const SortSheet = ({ isOpen, onClose, onChoose }: SortSheetProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} bgColor={palette.card}>
    <TextView light mh={16} mt={8} mb={12}>
      Sort squad by
    </TextView>
    {choices.map((sort, index) => (
      <Pressable
        key={sort}
        accessibilityRole="button"
        onPress={() => onChoose(sort)}
        style={({ pressed }) => [
          styles.choice,
          index === 0 && styles.dark,
          pressed && styles.pressed,
        ]}
      >
        <TextView>{sortLabels[sort]}</TextView>
      </Pressable>
    ))}
  </Sheet>
);

const styles = StyleSheet.create({
  choice: { height: 56, justifyContent: 'center', paddingHorizontal: 16 },
  dark: { backgroundColor: palette.darkforeground },
  pressed: { backgroundColor: palette.emptyState },
});
