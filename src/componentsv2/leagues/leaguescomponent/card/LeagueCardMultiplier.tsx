import { memo } from 'react';

import { CompactCard, type CompactCardProps } from './CompactCard';
import { getMultiplierPrize, getPrizeLabel } from './leagueLabels';

/** The card of a league that pays a multiple of its fee, without a button to join. */
export const LeagueCardMultiplier = memo(function LeagueCardMultiplier(props: CompactCardProps) {
  const { league, matchStatus } = props;
  const prize = getMultiplierPrize(league) ?? league.winning_amount ?? 0;
  const prizeLine = {
    text: `Win ${prize === 'unlimited' ? 'Big' : `₹${prize}`}`,
  };
  return (
    <CompactCard
      {...props}
      line={getPrizeLabel(league, matchStatus) ?? prizeLine}
      isNearlyFull={(filled) => filled >= 90}
    />
  );
});
