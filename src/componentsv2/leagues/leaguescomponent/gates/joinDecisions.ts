import { entryFeeSplit, missingAmount, withWalletBalances } from '../../../../core/entryFeeSplit';
import { toNumber } from '../../../../core/lists';
import {
  isFromRestrictedState,
  isPaidLeague,
  paidPlayBlocker,
  type PaidPlayUser,
} from '../../../../core/paidPlay';
import { MAX_SQUADS, ownPlacesLeft } from '../../../../core/placesLeft';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { WalletBalance } from '../../../../core/records/wallet';
import { emptyBalance } from '../../../../core/store/userReducer';

/*
 * What a tap on a league leads to. Each way into a league asks its own questions, in its own order. A
 * figure that is not known yet is NaN: it is neither zero nor more or less than anything.
 */

export type JoinOutcome =
  /** Playing for money needs a checked identity, or the user's age and state. */
  | 'aadhaar'
  | 'profile'
  /** As many of the user's squads are in the league as may be. */
  | 'squadLimit'
  /** Every squad is in the league already; another one is needed. */
  | 'pickSquad'
  | 'balance'
  | 'join'
  /** The league's own page. */
  | 'info'
  | undefined;

interface Joining {
  league: League;
  /** Of the user, for the match; none while they are not loaded. */
  squads: number | undefined;
  /** The user was invited to the league. */
  isInvited?: boolean;
  promocode?: PromoCodeEntry;
  wallet: WalletBalance;
}

const joinedSquads = (league: League, isInvited = false): number =>
  toNumber(isInvited ? league.joined_squads : league.total_joined_squads);

/** Whoever can enter no more squads hears it before he pays, or makes another one. */
const isCapped = (league: League, isSingle = false): boolean =>
  ownPlacesLeft(league) <= 0 || (isSingle && joinedSquads(league) >= 1);

const hasNoSpare = (squads: number, joined: number): boolean => squads === 0 || squads <= joined;
const hasSpare = (squads: number, joined: number): boolean => squads > (joined || 0);

/**
 * Whether the wallet lacks money for one more squad. A league that does not say how many squads may use bonus
 * cash, and a wallet that is not known yet, are left to the next screen.
 */
function lacksMoney({ league, promocode, wallet }: Joining): boolean {
  const withBonus = toNumber(league.winning_amount_splitup?.squadsWithBonus);
  if (wallet === emptyBalance || Number.isNaN(withBonus)) return false;
  const entered = withWalletBalances(league, wallet);
  return missingAmount(entered, entryFeeSplit(entered, 1, promocode)) > 0;
}

/** The entry button of a league card. */
export function decideJoin(
  joining: Joining,
  player: PaidPlayUser,
  fromStore?: boolean,
): JoinOutcome {
  const { league, isInvited } = joining;
  const bar = paidPlayBlocker(league, player, fromStore);
  if (bar) return bar;

  const squads = toNumber(joining.squads);
  const joined = joinedSquads(league, isInvited);
  if (isCapped(league)) return 'squadLimit';
  if (isInvited && squads > joined) return 'join';
  if (hasNoSpare(squads, joined)) return 'pickSquad';
  if (lacksMoney(joining)) return 'balance';
  return hasSpare(squads, joined) ? 'join' : undefined;
}

/** The button of a small tile: one against one, battles and multipliers. */
export function decideH2HJoin(
  joining: Joining,
  player: PaidPlayUser,
  fromStore?: boolean,
): JoinOutcome {
  const { league } = joining;
  const bar = paidPlayBlocker(league, player, fromStore);
  if (bar) return bar;

  const squads = toNumber(joining.squads);
  const joined = joinedSquads(league);
  const isSingle = !league.winning_amount_splitup?.multipleEntryAllowed;
  if (isCapped(league, isSingle)) return 'squadLimit';
  if (hasNoSpare(squads, joined)) return 'pickSquad';
  return hasSpare(squads, joined) ? 'join' : undefined;
}

/** The card of a league that a user made, beside its fee button. */
export function decideRivalTap(
  league: League,
  player: PaidPlayUser,
  fromStore?: boolean,
): JoinOutcome {
  if (isPaidLeague(league) && isFromRestrictedState(player)) return 'aadhaar';
  const bar = paidPlayBlocker(league, player, fromStore);
  if (bar) return bar;
  const mayJoinOften = league.winning_amount_splitup?.multipleEntryAllowed;
  const isOver = joinedSquads(league) >= MAX_SQUADS && isCapped(league);
  return mayJoinOften && isOver ? 'squadLimit' : 'info';
}

/** The fee button of that card. */
export function decideRivalJoin(league: League, squads: number | undefined): JoinOutcome {
  const joined = joinedSquads(league);
  if (isCapped(league)) return 'squadLimit';
  if (hasNoSpare(toNumber(squads), joined)) return 'pickSquad';
  return hasSpare(toNumber(squads), joined) ? 'join' : undefined;
}

/** "Join Now" on the league's own page. */
export function decideSheetJoin(league: League, squads: number, isInvited: boolean): JoinOutcome {
  const { league_type: kind, winning_amount_splitup: splitup } = league;
  const isSingle = kind === 'head_to_head' && !splitup?.multipleEntryAllowed;
  if (isCapped(league, isSingle)) return 'squadLimit';
  return hasSpare(squads, joinedSquads(league, isInvited)) ? 'join' : 'pickSquad';
}
