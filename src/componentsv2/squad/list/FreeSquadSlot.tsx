/*
 * Draws a dashed tile that stands for a squad the user can still create; the caller supplies its
 * number and the press handler.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { plus } from '../../../imagesv2/squad/plus';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';

interface FreeSquadSlotProps {
  number: number;
  onPress: () => void;
}

/**
 * `memo` skips renders only while `onPress` keeps its identity, so pass a stable callback.
 */
export const FreeSquadSlot = memo(({ number, onPress }: FreeSquadSlotProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.slot, pressed && styles.pressed]}
  >
    <TextView h3 style={styles.title}>{`Squad ${number}`}</TextView>
    <Icon name={plus} width={24} height={24} />
    <TextView smallBold>Pick Squad</TextView>
  </Pressable>
));

/**
 * The width equals that of a squad card: two take 96.6% of a row.
 */
const styles = StyleSheet.create({
  slot: {
    width: '48.3%',
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingTop: 32,
    paddingBottom: 12,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.16)',
    borderRadius: 12,
    opacity: 0.7,
  },
  title: { position: 'absolute', top: 10, left: 10 },
  pressed: { opacity: 0.4 },
});
