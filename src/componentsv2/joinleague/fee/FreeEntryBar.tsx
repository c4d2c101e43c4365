import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { feeIcons } from '../../../imagesv2/joinleague/feeIcons';
import { tabular } from '../../../ui/fonts';
import { Icon } from '../../../ui/Icon';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { remainingFreeSquads } from '../../leagues/leaguescomponent/card/freeSquads';
import { getEntrySlots, type EntrySlot, getFreeEntryHint } from './freeEntry';

interface FreeEntryBarProps {
  /** With the number of squads about to enter. */
  leagueData: League & { currentSelected: number };
  appliedPromoCode: PromoCodeEntry;
  /** The squad at this place, counted from 0, enters for nothing. */
  changeText: (place: number) => void;
}

const GAP = 5;
const IN_VIEW = 10;
const WIDTH = (0.96 * palette.windowWidth - 58) / IN_VIEW;
const STEP = WIDTH + GAP;
/** Ten slots stand in the middle of the screen, and the next ten after scrolling. */
const MARGIN = (palette.windowWidth - IN_VIEW * STEP + GAP) / 2;

/** How far from the left edge the middle of a slot is, once the row has been scrolled to it. */
export const getSlotCenter = (place: number): number =>
  MARGIN + (place % IN_VIEW) * STEP + WIDTH / 2;

const colours: Record<EntrySlot['state'], string> = {
  entering: '#FFF',
  joined: palette.secondary,
  offer: palette.yellow,
  ahead: 'rgba(255, 255, 255, 0.3)',
};

/** The user's squads in the league one by one, and where the free entries are. */
export function FreeEntryBar({ leagueData, appliedPromoCode, changeText }: FreeEntryBarProps) {
  const slots = getEntrySlots(leagueData, leagueData.currentSelected, appliedPromoCode);
  const hint = getFreeEntryHint(leagueData, leagueData.currentSelected, appliedPromoCode);
  const free = remainingFreeSquads(leagueData).slice(0, 2);
  const isFurther = Number(leagueData.total_joined_squads) >= IN_VIEW;

  const row = useRef<ScrollView>(null);
  useEffect(() => {
    row.current?.scrollTo({ x: isFurther ? IN_VIEW * STEP : 0, animated: true });
  }, [isFurther]);

  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {slots.map((slot) => (
          <Pressable
            key={slot.position}
            disabled={!slot.isDiscounted || !free.includes(slot.position)}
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
  row: { gap: GAP, paddingHorizontal: MARGIN },
  slot: { width: WIDTH, height: 44, alignItems: 'center', justifyContent: 'flex-end' },
  faint: { opacity: 0.7 },
  price: { color: palette.yellow },
  line: { width: '100%', height: 4, marginTop: 4, marginBottom: 6, borderRadius: 2 },
  hint: { paddingVertical: 3, backgroundColor: palette.yellow },
});
