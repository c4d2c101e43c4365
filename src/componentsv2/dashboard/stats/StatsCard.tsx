import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { palette } from '../../../ui/theme/palette';

interface StatsCardProps {
  picture: number;
  label?: string;
  badge?: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

/** The frame of the stats widgets. */
export const StatsCard = ({ picture, label, badge, onPress, children }: StatsCardProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <Image source={picture} style={styles.picture} />
    <View style={styles.content}>
      {!!label && (
        <View style={styles.top}>
          <TextView extraSmall truncate opacity={0.6}>
            {label}
          </TextView>
          {badge}
        </View>
      )}
      {children}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 16,
    marginHorizontal: 16,
    padding: 12,
  },
  pressed: { backgroundColor: palette.lightforeground },
  picture: { width: 48, height: 48 },
  content: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
});
