import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import { palette } from '../../../ui/palette';
import { TalkBubble } from '../../../ui/TalkBubble';
import { useTimedVisibility } from '../../../ui/useTimedVisibility';
import { getSlotCenter } from './FreeEntryBar';

interface FreeEntryHintsProps {
  /** Where the next squad stands in the bar, counted from 0. */
  nextSlot: number;
  isFree: boolean;
  /** The place of an offer that the user asked about. */
  tappedSlot?: number;
  onHintEnd: () => void;
}

const SHOWN = 3000;

/** Point at the free entries in the bar below, for a moment. */
export function FreeEntryHints({ nextSlot, isFree, tappedSlot, onHintEnd }: FreeEntryHintsProps) {
  const isNew = useTimedVisibility(0, SHOWN);
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const seen = useEffectEvent(onHintEnd);
  useEffect(() => {
    if (tappedSlot === undefined) return;
    const timer = setTimeout(() => seen(), SHOWN);
    return () => clearTimeout(timer);
  }, [tappedSlot]);

  if (isTour) return null;
  if (isNew)
    return isFree && tappedSlot === undefined && <Hint text="FREE entry unlocked" at={nextSlot} />;
  return tappedSlot !== undefined && <Hint text="Get FREE entry" at={tappedSlot} />;
}

const WIDTH = 85;

function Hint({ text, at }: { text: string; at: number }) {
  const middle = getSlotCenter(at);
  const left = Math.min(Math.max(middle - WIDTH / 2, 8), palette.windowWidth - WIDTH - 8);
  return (
    <View style={[styles.hint, { left }]}>
      <TalkBubble
        text={text}
        placement="bottom"
        width={WIDTH}
        arrow={{ left: middle - left - 10 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    bottom: '100%',
    zIndex: 10,
    marginBottom: 8,
    pointerEvents: 'none',
  },
});
