import { memo } from 'react';

import { countWinners } from '../../../../core/leagues/countWinners';
import { toNumber } from '../../../../core/lists';
import { CompactCard, type CompactCardProps } from './CompactCard';

interface LeagueCardH2HProps extends CompactCardProps {
  fromOfferModal?: boolean;
}

/** The card of a head-to-head league or battle, without a button to join. */
export const LeagueCardH2H = memo(function LeagueCardH2H(props: LeagueCardH2HProps) {
  const { winning_amount: amount, adjusted_winning_amount: adjusted } = props.league;
  const { winning_amount_splitup: splitup = {} } = props.league;
  const floor = (prize: number | string) => `₹${Math.floor(toNumber(prize))}`;
  const prizeLabel = amount === 'unlimited' ? 'Big' : `₹${amount ?? 0}`;
  const line = adjusted
    ? {
        text: 'Win',
        oldPrize: amount === 'unlimited' ? 'Big' : floor(amount ?? 0),
        adjusted: floor(adjusted),
      }
    : { text: `Win ${prizeLabel}` };
  return (
    <CompactCard
      {...props}
      showsFilledCount
      line={line}
      isNearlyFull={(filled) => filled > 85}
      isAdjustable={splitup.winnings_adjustable}
      winners={countWinners(splitup) || 1}
    />
  );
});
