import { useState } from 'react';

import { enteringLeague, notifyScreens } from '../../../api/payments/moneyOperations';
import { entryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import { orZero } from '../../../core/lists';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import { closeTour } from '../tour/joinTour';
import { type DepositOptions, getNextStep, useDeposit } from './useDeposit';

/** The user has no squads in the similar league, and cannot use promo codes for it. */
const getPrice = (league: League) =>
  entryFeeSplit({ ...league, total_joined_squads: 0, total_bonus_joined_squads: 0 }, 1);

/** A league can be full when the join arrives. Then the user can join a similar one. */
export function useSimilarLeague(options: Omit<DepositOptions, 'getPrice' | 'onEnough'>) {
  const { league, leagueId, matchId, actions } = options;
  /** The squad that could not join, since the league was full. */
  const [refusedSquad, setRefusedSquad] = useState<Id>(0);
  const [isOffered, setOffered] = useState(false);

  const enter = async () => {
    await actions.rejoinH2HLeague(
      { match_id: matchId, squad_id: refusedSquad, league_id: leagueId },
      () => notifyScreens(enteringLeague(leagueId), { type: 'rejoined' }),
      { fee: orZero(league.entry_fee) },
    );
    closeTour();
    void actions.leaguesByMatchId(matchId);
  };
  const [isChecking, addMoney] = useDeposit({ ...options, getPrice, onEnough: enter });

  return {
    isOffered,
    isChecking,
    offer: ([firstSquad = 0]: readonly Id[]) => {
      setRefusedSquad(firstSquad);
      setOffered(true);
    },
    decline: () => setOffered(false),
    accept: () => {
      setOffered(false);
      if (getNextStep(league, getPrice).outcome === 'deposit') addMoney();
      else void enter();
    },
  };
}
