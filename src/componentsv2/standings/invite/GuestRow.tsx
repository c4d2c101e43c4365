import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { formPictures } from '../../../imagesv2/ui/formPictures';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface GuestRowProps {
  name?: string;
  isInvited: boolean;
  /** Rivals alternate between "dark" and "plain". Groups have their own colour. */
  variant: 'dark' | 'plain' | 'group';
  picture: ReactNode;
  onPress: () => void;
  children?: ReactNode;
}

export const GuestRow = ({
  name,
  isInvited,
  variant,
  picture,
  onPress,
  children,
}: GuestRowProps) => (
  <Pressable
    accessibilityRole="checkbox"
    aria-checked={isInvited}
    onPress={onPress}
    style={({ pressed }) => [styles.row, styles[variant], pressed && styles.pressed]}
  >
    <SvgDrawing
      svg={formPictures[isInvited ? 'checkmark-active' : 'checkbox-inactive']}
      width={24}
      height={24}
    />
    <View style={styles.picture}>{picture}</View>
    <View style={styles.name}>
      <TextView truncate>{name}</TextView>
    </View>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  dark: { backgroundColor: palette.darkforeground },
  plain: {},
  group: { backgroundColor: '#1C355C' },
  pressed: { backgroundColor: palette.emptyState },
  picture: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1 },
});
