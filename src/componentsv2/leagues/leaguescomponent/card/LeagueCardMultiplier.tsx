import { memo } from 'react';

import { CompactCard, type CompactCardProps } from './CompactCard';
import { priceWithCode } from './entryPrice';
import { multiplierPrize } from './leagueLabels';

/** A league that pays a multiple of its fee, where it is shown and not joined. */
export const LeagueCardMultiplier = memo(function LeagueCardMultiplier(props: CompactCardProps) {
  const prize = multiplierPrize(props.league) ?? props.league.winning_amount ?? 0;
  return (
    <CompactCard
      {...props}
      line={{ text: `Win ${prize === 'unlimited' ? 'Big' : `₹${prize}`}` }}
      price={priceWithCode(props.league)}
      isNearlyFull={(filled) => filled >= 90}
    />
  );
});
