import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import { useTimedVisibility } from '../../../ui/hooks/useTimedVisibility';
import { palette } from '../../../ui/theme/palette';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { getSlotCenter } from './FreeEntryBar';

interface FreeEntryHintsProps {
  /** The slot of the user's next squad in the bar, counted from 0. */
  nextSlot: number;
  isFree: boolean;
  /** A free slot that the user has tapped, counted from 0. */
  tappedSlot?: number;
  onHintEnd: () => void;
}

const HINT_DURATION = 3000;

/** Shows a bubble above the free slot for three seconds. */
export function FreeEntryHints({ nextSlot, isFree, tappedSlot, onHintEnd }: FreeEntryHintsProps) {
  const isJustOpened = useTimedVisibility(0, HINT_DURATION);
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const endHint = useEffectEvent(onHintEnd);
  useEffect(() => {
    if (tappedSlot === undefined) return;
    const timer = setTimeout(() => endHint(), HINT_DURATION);
    return () => clearTimeout(timer);
  }, [tappedSlot]);

  if (isTour) return null;
  if (isJustOpened)
    return (
      isFree && tappedSlot === undefined && <Hint text="FREE entry unlocked" slot={nextSlot} />
    );
  return tappedSlot !== undefined && <Hint text="Get FREE entry" slot={tappedSlot} />;
}

const HINT_WIDTH = 85;

function Hint({ text, slot }: { text: string; slot: number }) {
  const center = getSlotCenter(slot);
  const left = Math.min(Math.max(center - HINT_WIDTH / 2, 8), palette.windowWidth - HINT_WIDTH - 8);
  return (
    <View style={[styles.hint, { left }]}>
      <TalkBubble
        text={text}
        placement="bottom"
        width={HINT_WIDTH}
        arrow={{ left: center - left - 10 }}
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
