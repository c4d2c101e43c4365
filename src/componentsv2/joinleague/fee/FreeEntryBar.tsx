import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { feeIcons } from '../../../imagesv2/joinleague/feeIcons';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getRemainingFreeSquads } from '../../leagues/leaguescomponent/card/freeSquads';
import { getEntrySlots, type EntrySlot, getFreeEntryHint } from './freeEntry';

interface FreeEntryBarProps {
  /** `currentSelected` is the number of selected squads. */
  leagueData: League & { currentSelected: number };
  appliedPromoCode: PromoCodeEntry;
  /** Called after a tap on a free slot. Slots are counted from 0. */
  changeText: (slot: number) => void;
}

const SLOT_GAP = 5;
const VISIBLE_SLOTS = 10;
const SLOT_WIDTH = (0.96 * palette.windowWidth - 58) / VISIBLE_SLOTS;
const SLOT_STEP = SLOT_WIDTH + SLOT_GAP;
/** Centers the first ten slots, and the next ten after scrolling. */
const SIDE_MARGIN = (palette.windowWidth - VISIBLE_SLOTS * SLOT_STEP + SLOT_GAP) / 2;

/** In points from the left edge of the screen, after scrolling to the slot. */
export const getSlotCenter = (slot: number): number =>
  SIDE_MARGIN + (slot % VISIBLE_SLOTS) * SLOT_STEP + SLOT_WIDTH / 2;

const colours: Record<EntrySlot['state'], string> = {
  entering: '#FFF',
  joined: palette.secondary,
  offer: palette.yellow,
  later: 'rgba(255, 255, 255, 0.3)',
};

/** Shows the price of each squad that the user has in the league or can add. */
export function FreeEntryBar({ leagueData, appliedPromoCode, changeText }: FreeEntryBarProps) {
  const slots = getEntrySlots(leagueData, leagueData.currentSelected, appliedPromoCode);
  const hint = getFreeEntryHint(leagueData, leagueData.currentSelected, appliedPromoCode);
  const freePositions = getRemainingFreeSquads(leagueData).slice(0, 2);
  const hasPassedFirstSlots = Number(leagueData.total_joined_squads) >= VISIBLE_SLOTS;

  const scrollView = useRef<ScrollView>(null);
  useEffect(() => {
    scrollView.current?.scrollTo({
      x: hasPassedFirstSlots ? VISIBLE_SLOTS * SLOT_STEP : 0,
      animated: true,
    });
  }, [hasPassedFirstSlots]);

  return (
    <View>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {slots.map((slot) => (
          <Pressable
            key={slot.position}
            disabled={!slot.isDiscounted || !freePositions.includes(slot.position)}
            onPress={() => changeText(slot.position - 1)}
            style={[styles.slot, slot.state === 'offer' && styles.faint]}
          >
            {slot.isDiscounted && (
              <Icon
                name={slot.isUnlocked ? feeIcons.unlock : feeIcons.lock}
                width={14}
                height={14}
              />
            )}
            <TextView
              fontSize={10}
              numberOfLines={1}
              adjustsFontSizeToFit
              align="center"
              style={[tabular, slot.isDiscounted && styles.price]}
            >
              {slot.text}
            </TextView>
            <View style={[styles.line, { backgroundColor: colours[slot.state] }]} />
          </Pressable>
        ))}
      </ScrollView>
      {!!hint && (
        <View style={styles.hint}>
          <TextView btnDark fontSize={14}>
            {hint}
          </TextView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: SLOT_GAP, paddingHorizontal: SIDE_MARGIN },
  slot: { width: SLOT_WIDTH, height: 44, alignItems: 'center', justifyContent: 'flex-end' },
  faint: { opacity: 0.7 },
  price: { color: palette.yellow },
  line: { width: '100%', height: 4, marginTop: 4, marginBottom: 6, borderRadius: 2 },
  hint: { paddingVertical: 3, backgroundColor: palette.yellow },
});
