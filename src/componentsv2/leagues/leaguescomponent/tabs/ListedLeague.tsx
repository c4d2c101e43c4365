import { memo } from 'react';
import { useSelector } from 'react-redux';

import type { League } from '../../../../core/records/league';
import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { LeagueCard } from '../card/LeagueCard';
import { getPromoCodeApplicable } from '../promo/matchPromocode';
import type { LeagueTab } from './leagueTab';

interface ListedLeagueProps {
  league: League;
  tab: LeagueTab;
  /** What the match offers, where the card tells it. */
  leagueOffer?: LeagueOffer;
  /** No offer is pointed out, and nothing shines. */
  isPlain?: boolean;
}

/** A league of a tab. It takes its offer by itself: new codes redraw the leagues that they are for. */
export const ListedLeague = memo(function ListedLeague(props: ListedLeagueProps) {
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
