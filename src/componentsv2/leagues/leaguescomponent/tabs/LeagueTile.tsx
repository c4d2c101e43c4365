import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type DimensionValue } from 'react-native';

import { callAllEvents } from '../../../../core/analytics';
import type { League } from '../../../../core/records/league';
import { store } from '../../../../core/store';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { cardStyles } from '../card/cardStyles';
import { useEntryPrice } from '../card/useEntryPrice';
import { handleJoinOutcome, onH2HJoinLeagueClick } from '../gates/joinGates';
import { showRestrictedStateNotice } from '../gates/restrictedStateNotice';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import { decideTileTap } from './decideTileTap';
import type { LeagueTab } from './leagueTab';

export interface TileProps {
  league: League;
  tab: LeagueTab;
}

interface LeagueTileProps extends TileProps {
  width: DimensionValue;
  prize: string;
  filled: string;
  badge?: ReactNode;
  children?: ReactNode;
  /** The user may not join this league. */
  isDimmed?: boolean;
  /** The tile still reacts to taps. */
  hidesPressedStyle?: boolean;
  /** Disables taps on the body, but not on the button. */
  disabled?: boolean;
}

export function LeagueTile(props: LeagueTileProps) {
  const { league, tab, prize, filled, hidesPressedStyle = false, disabled = false } = props;
  const { actions, matchId, userId } = tab;
  const [pressedPart, setPressedPart] = useState<'body' | 'button'>();
  const { price, fullPrice } = useEntryPrice(league);

  const open = () => {
    const outcome = decideTileTap(league, store.getState().userReducer);
    if (outcome === 'restrictedState') showRestrictedStateNotice();
    else handleJoinOutcome(outcome, league, tab);
    if (outcome === 'info') callAllEvents('league_info', userId);
  };
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);
  const join = () => onH2HJoinLeagueClick({ ...tab, league });
  const getPressHandlers = (part: 'body' | 'button') => ({
    onPressIn: () => setPressedPart(hidesPressedStyle ? undefined : part),
    onPressOut: () => setPressedPart(undefined),
  });

  return (
    <View
      style={[
        styles.tile,
        { width: props.width },
        props.isDimmed && cardStyles.dimmed,
        pressedPart === 'body' && styles.held,
      ]}
    >
      <Pressable
        accessibilityRole="button"
        disabled={disabled}
        onPress={open}
        {...getPressHandlers('body')}
        style={[styles.body, disabled && styles.disabled]}
      >
        <View style={styles.line}>
          <TextView style={styles.prize}>{`Win ${prize}`}</TextView>
          {props.badge}
        </View>
        <View style={[styles.line, styles.second]}>
          <TextView extraSmall style={styles.filled}>{`${filled} Filled`}</TextView>
          {props.children}
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        onPress={() => void whenSquadsLoaded(join)}
        {...getPressHandlers('button')}
        style={[styles.button, pressedPart === 'button' && styles.pressed]}
      >
        <TextView extraSmall opacity={0.8}>
          Join
        </TextView>
        {!!fullPrice && (
          <TextView strikethrough style={styles.old}>
            {fullPrice}
          </TextView>
        )}
        <TextView style={[styles.fee, !!fullPrice && styles.reduced]}>{price}</TextView>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: 'transparent',
    backgroundColor: palette.card,
  },
  held: { borderColor: palette.primary },
  body: { flexGrow: 1, padding: 10 },
  disabled: { opacity: 0.5 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  second: { minHeight: 25, flexWrap: 'wrap', marginTop: 8 },
  prize: { ...tabular, flexShrink: 1, fontFamily: bold, lineHeight: 20 },
  filled: { ...tabular, color: palette.quiet },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: '#152648',
  },
  pressed: { backgroundColor: palette.primary },
  old: { ...tabular, fontSize: 12, color: palette.quiet },
  fee: { ...tabular, fontFamily: bold, lineHeight: 20 },
  reduced: { color: palette.secondary },
});
