import * as t from '../../core/actionTypes';
import { ownPlacesLeft } from '../../core/leagues/placesLeft';
import type { League } from '../../core/records/league';
import { store, type Action } from '../../core/store';
import type { ServerTexts } from '../http/request';
import { walletStaleGuard } from '../http/staleGuard';

/** The league after the user has joined it, with the new balances. */
export interface JoinResponse extends League, ServerTexts {
  /** True if the league was full before. The user can join a similar one. */
  is_rejoin?: boolean;
}

export const CANNOT_JOIN = 'Unable to join league. Please try again.';

/** True if all squads that the user has for the match are in the league. */
export const hasJoinedWithAllSquads = ({
  total_joined_squads: joined = 0,
  total_squads: squads = Infinity,
}: League): boolean => joined >= squads;

/** True if the user cannot join this league with another squad. False if its limit is unknown. */
export function canJoinNoMore(league: League): boolean {
  const { multipleEntries, multipleEntryAllowed } = league.winning_amount_splitup ?? {};
  const hasEntryLimit = !!multipleEntries || multipleEntryAllowed !== undefined;
  const isHeadToHead = league.league_type === 'head_to_head';
  return (
    hasJoinedWithAllSquads(league) || isHeadToHead || (hasEntryLimit && ownPlacesLeft(league) <= 0)
  );
}

/** Keeps the Glimmo balance and the status of deposits, which the response does not contain. */
export function updateWalletAfterJoin(league: League): Action {
  walletStaleGuard.markChanged();
  return {
    type: t.GET_WALLET,
    walletBalance: {
      ...store.getState().userReducer.walletBalance,
      total_amount: league.wallet_total_amount,
      bonus_amount: league.wallet_bonus_amount,
      withdrawal_amount: league.wallet_withdrawal_amount,
      unutilized_amount: league.wallet_unutilized_amount,
    },
  };
}
