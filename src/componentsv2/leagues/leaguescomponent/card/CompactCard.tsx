/*
 * Draws a league as a compact card with its prize, slots, winners and entry fee. The caller
 * supplies the prize label and the rule for a nearly full bar, while the card works out how full
 * the league is. A tap opens the league's info sheet through `actions`, unless the card is
 * disabled.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import type { Actions } from '../../../../api';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { cardStyles } from './cardStyles';
import { EntryFeeTile } from './EntryFeeTile';
import { Adjustable } from './LeagueBadges';
import type { PrizeLabel } from './leagueLabels';
import { PrizeLabelText } from './PrizeLabelText';
import { SlotsRow } from './Slots';
import { WinnersTile } from './WinnersTile';

export interface CompactCardProps {
  league: League;
  actions: Pick<Actions, 'showLeagueInfoModal'>;
  /** By default, the code that the user has applied. */
  promocode?: PromoCodeEntry;
  /**
   * The slots are shown just for "upcoming"; without a status, the row is left out.
   */
  matchStatus?: MatchStatus;
  /** A tap does not open the league's info sheet. */
  disabled?: boolean;
  /** For narrow places such as a chat. */
  isNarrow?: boolean;
}

interface CardContentProps extends CompactCardProps {
  line: PrizeLabel;
  /** True if the bar is red. `filled` is in percent of the slots. */
  isNearlyFull: (filled: number) => boolean;
  isAdjustable?: boolean;
  showsFilledCount?: boolean;
  /**
   * Undefined hides the tile, but 0 still shows it.
   */
  winners?: number;
  /**
   * Uses the style for offers, which also replaces the pressed look.
   */
  fromOfferModal?: boolean;
}

/** A league card without a button to join. */
export function CompactCard(props: CardContentProps) {
  const { league, actions, matchStatus, disabled, line, winners, fromOfferModal } = props;
  // A league without a count is taken as empty.
  const { max_limit: maxLimit, total_count: totalCount = 0 } = league;
  const [isPressed, setPressed] = useState(false);
  // In percent: 30 of 120 slots give 25. An unlimited league has no share to compute, so its bar
  // is fixed at half.
  const filled = maxLimit === 'unlimited' ? 50 : (totalCount / Number(maxLimit)) * 100;
  // The fixed 50 of an unlimited league says nothing about free slots, so the caller's rule is not
  // asked.
  const isNearlyFull = maxLimit !== 'unlimited' && props.isNearlyFull(filled);
  return (
    <Pressable
      accessibilityRole={disabled ? undefined : 'button'}
      onPress={() => {
        // Checked here, as the `Pressable` itself stays enabled and still shows the pressed look.
        if (!disabled) actions.showLeagueInfoModal(league, 'leagues', true);
      }}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={[
        cardStyles.body,
        fromOfferModal && cardStyles.offered,
        isPressed && !fromOfferModal && cardStyles.pressed,
      ]}
    >
      <View style={cardStyles.details}>
        <View style={cardStyles.win}>
          <PrizeLabelText {...line} />
          <Adjustable adjustable={props.isAdjustable} />
        </View>
        {matchStatus === 'upcoming' && (
          <SlotsRow
            maxLimit={maxLimit}
            totalCount={totalCount}
            fill={{ width: filled, isNearlyFull }}
            showsFilledCount={props.showsFilledCount}
            isNarrow={props.isNarrow}
          />
        )}
      </View>
      {winners !== undefined && <WinnersTile count={winners} />}
      <EntryFeeTile league={league} promocode={props.promocode} hasCaption={false} />
    </Pressable>
  );
}
