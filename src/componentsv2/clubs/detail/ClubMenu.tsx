import { useEffect } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';

import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface ClubMenuProps {
  isOpen: boolean;
  onClose: () => void;
  entries: readonly { title: string; onPress?: () => void }[];
  leave: () => void;
}

export function ClubMenu({ isOpen, onClose, entries, leave }: ClubMenuProps) {
  useEffect(() => {
    if (isOpen) Keyboard.dismiss();
  }, [isOpen]);
  const choose = (action?: () => void) => () => {
    onClose();
    action?.();
  };
  return (
    <Sheet isOpen={isOpen} onClose={onClose} noHandle radius={20}>
      {entries.map(({ title, onPress }, index) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          disabled={!onPress}
          onPress={choose(onPress)}
          style={({ pressed }) => [
            styles.row,
            index % 2 === 0 && styles.light,
            pressed && styles.pressed,
          ]}
        >
          <TextView smallBold opacity={onPress ? 1 : 0.5}>
            {title}
          </TextView>
        </Pressable>
      ))}
      <Pressable
        accessibilityRole="button"
        onPress={choose(leave)}
        style={({ pressed }) => [styles.row, styles.leave, pressed && styles.dimmed]}
      >
        <TextView smallBold style={styles.dark}>
          Leave club
        </TextView>
      </Pressable>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { height: 45, alignItems: 'center', justifyContent: 'center' },
  light: { backgroundColor: palette.lightforeground },
  pressed: { backgroundColor: palette.emptyState },
  leave: { backgroundColor: palette.red },
  dimmed: { opacity: 0.8 },
  // White has too little contrast on this red.
  dark: { color: palette.background },
});
