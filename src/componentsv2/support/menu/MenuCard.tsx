/*
 * Gives its children the card look and makes the whole area one button.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { card } from '../../../ui/theme/card';

interface MenuCardProps {
  onPress: () => void;
  /**
   * Applied after the card's own style, so it can override it, but before the opacity of the
   * pressed state.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const MenuCard = ({ onPress, style, children }: MenuCardProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  card: { ...card, overflow: 'hidden', paddingHorizontal: 12 },
  pressed: { opacity: 0.7 },
});
