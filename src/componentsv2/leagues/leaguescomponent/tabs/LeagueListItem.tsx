import { memo } from 'react';
import { useSelector } from 'react-redux';

import type { League } from '../../../../core/records/league';
import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { LeagueCard } from '../card/LeagueCard';
import { getPromoCodeApplicable } from '../promo/matchPromocode';
import type { LeagueTab } from './leagueTab';

interface LeagueListItemProps {
  league: League;
  tab: LeagueTab;
  /** Only set if the card should show the offers of the match. */
  leagueOffer?: LeagueOffer;
  /** Without promo code and shimmer animation. */
  isPlain?: boolean;
}

/**
 * Selects its promo code itself, so that new codes only re-render the leagues that they are for.
 */
export const LeagueListItem = memo(function LeagueListItem(props: LeagueListItemProps) {
  const { league, tab, leagueOffer, isPlain = false } = props;
  const { showTossData: _, matchId, ...shared } = tab;
  const promoCodeApplicable = useSelector(
    ({ leaguesReducer }: RootState) =>
      !isPlain && getPromoCodeApplicable(league, leaguesReducer.promocodeForLeague, matchId),
  );
  return (
    <LeagueCard
      {...shared}
      {...{ league, leagueOffer, promoCodeApplicable }}
      shimmerAnimation={!isPlain}
    />
  );
});
