import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { LeagueOffer } from '../../../../core/records/offers';
import { store } from '../../../../core/store';
import { useLoad } from '../../../../ui/hooks/useLoad';
import { hasOffers } from './getOfferLines';
import { shouldGreetWithOffers } from './shouldGreetWithOffers';

const isOffer = (response: unknown): response is LeagueOffer =>
  typeof response === 'object' && response !== null && !('message' in response && response.message);

/** True before the match begins, unless a tour for new users is running. */
function canGreet(matchId: Id): boolean {
  const { userReducer, leaguesReducer } = store.getState();
  const { match_status: status = '' } = leaguesReducer.matchData[matchId] ?? {};
  const isOpen = !['cancelled', 'completed', 'ongoing'].includes(status);
  return isOpen && userReducer.coachMarkSteps === 1 && !userReducer.tooltipCoachMarkStatus;
}

/** Loads the offers of a match. `isGreeting` is true while they should be open automatically. */
export function useMatchOffers(matchId: Id, actions: Pick<Actions, 'leagueOffer'>) {
  const [leagueOffer, setLeagueOffer] = useState<LeagueOffer>();
  const [isFirstVisit, setFirstVisit] = useState(false);

  const load = () =>
    actions.leagueOffer(matchId, (response) => {
      if (isOffer(response)) setLeagueOffer(response);
    });
  useLoad(load, { refetchOnFocus: false });
  const greet = useEffectEvent(() => {
    void shouldGreetWithOffers(matchId, canGreet(matchId)).then(setFirstVisit);
  });
  useEffect(() => greet(), []);

  return {
    leagueOffer,
    isGreeting: isFirstVisit && hasOffers(leagueOffer) && leagueOffer?.total_offers_worth !== 0,
    endGreeting: () => setFirstVisit(false),
  };
}
