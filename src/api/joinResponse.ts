import * as t from '../core/actionTypes';
import { ownPlacesLeft } from '../core/placesLeft';
import type { League } from '../core/records/league';
import { store, type Action } from '../core/store';
import type { ServerTexts } from './http/request';
import { walletStaleGuard } from './staleGuard';

/** The league as it stands after the user's entry, with the balances that the entry left. */
export interface JoinResponse extends League, ServerTexts {
  /** The league filled up first; a similar one can be joined. */
  is_rejoin?: boolean;
}

export const CANNOT_JOIN = 'Unable to join league. Please try again.';

/** Whether every squad that the user has for the match is in the league now. */
export const hasJoinedWithAllSquads = ({
  total_joined_squads: joined = 0,
  total_squads: squads = Infinity,
}: League): boolean => joined >= squads;

/**
 * Whether the user can enter no further squad into the league he just joined. One that does not say how many it
 * takes leads nobody away.
 */
export function canJoinNoMore(league: League): boolean {
  const { multipleEntries, multipleEntryAllowed } = league.winning_amount_splitup ?? {};
  const hasEntryLimit = !!multipleEntries || multipleEntryAllowed !== undefined;
  const isHeadToHead = league.league_type === 'head_to_head';
  return (
    hasJoinedWithAllSquads(league) || isHeadToHead || (hasEntryLimit && ownPlacesLeft(league) <= 0)
  );
}

/** What an entry does not tell stays known: the Glimmo, and whether deposits are stopped. */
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
