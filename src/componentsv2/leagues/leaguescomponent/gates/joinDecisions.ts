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

interface JoinInput {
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
const hasReachedSquadLimit = (league: League, allowsOneSquad = false): boolean =>
  ownPlacesLeft(league) <= 0 || (allowsOneSquad && joinedSquads(league) >= 1);

const hasNoUnusedSquad = (squads: number, joined: number): boolean =>
  squads === 0 || squads <= joined;
const hasUnusedSquad = (squads: number, joined: number): boolean => squads > (joined || 0);

/**
 * Whether the wallet lacks money for one more squad. A league that does not say how many squads may use bonus
 * cash, and a wallet that is not known yet, are left to the next screen.
 */
function lacksMoney({ league, promocode, wallet }: JoinInput): boolean {
  const bonusSquads = toNumber(league.winning_amount_splitup?.squadsWithBonus);
  if (wallet === emptyBalance || Number.isNaN(bonusSquads)) return false;
  const leagueWithBalances = withWalletBalances(league, wallet);
  return missingAmount(leagueWithBalances, entryFeeSplit(leagueWithBalances, 1, promocode)) > 0;
}

/** The entry button of a league card. */
export function decideJoin(input: JoinInput, user: PaidPlayUser, fromStore?: boolean): JoinOutcome {
  const { league, isInvited } = input;
  const blocker = paidPlayBlocker(league, user, fromStore);
  if (blocker) return blocker;

  const squads = toNumber(input.squads);
  const joined = joinedSquads(league, isInvited);
  if (hasReachedSquadLimit(league)) return 'squadLimit';
  if (isInvited && squads > joined) return 'join';
  if (hasNoUnusedSquad(squads, joined)) return 'pickSquad';
  if (lacksMoney(input)) return 'balance';
  return hasUnusedSquad(squads, joined) ? 'join' : undefined;
}

/** The button of a small tile: one against one, battles and multipliers. */
export function decideH2HJoin(
  input: JoinInput,
  user: PaidPlayUser,
  fromStore?: boolean,
): JoinOutcome {
  const { league } = input;
  const blocker = paidPlayBlocker(league, user, fromStore);
  if (blocker) return blocker;

  const squads = toNumber(input.squads);
  const joined = joinedSquads(league);
  const allowsOneSquad = !league.winning_amount_splitup?.multipleEntryAllowed;
  if (hasReachedSquadLimit(league, allowsOneSquad)) return 'squadLimit';
  if (hasNoUnusedSquad(squads, joined)) return 'pickSquad';
  return hasUnusedSquad(squads, joined) ? 'join' : undefined;
}

/** The card of a league that a user made, beside its fee button. */
export function decideRivalTap(
  league: League,
  user: PaidPlayUser,
  fromStore?: boolean,
): JoinOutcome {
  if (isPaidLeague(league) && isFromRestrictedState(user)) return 'aadhaar';
  const blocker = paidPlayBlocker(league, user, fromStore);
  if (blocker) return blocker;
  const allowsMultipleSquads = league.winning_amount_splitup?.multipleEntryAllowed;
  const isAtMaximum = joinedSquads(league) >= MAX_SQUADS && hasReachedSquadLimit(league);
  return allowsMultipleSquads && isAtMaximum ? 'squadLimit' : 'info';
}

/** The fee button of that card. */
export function decideRivalJoin(league: League, squads: number | undefined): JoinOutcome {
  const joined = joinedSquads(league);
  if (hasReachedSquadLimit(league)) return 'squadLimit';
  if (hasNoUnusedSquad(toNumber(squads), joined)) return 'pickSquad';
  return hasUnusedSquad(toNumber(squads), joined) ? 'join' : undefined;
}

/** "Join Now" on the league's own page. */
export function decideSheetJoin(league: League, squads: number, isInvited: boolean): JoinOutcome {
  const { league_type: kind, winning_amount_splitup: splitup } = league;
  const allowsOneSquad = kind === 'head_to_head' && !splitup?.multipleEntryAllowed;
  if (hasReachedSquadLimit(league, allowsOneSquad)) return 'squadLimit';
  return hasUnusedSquad(squads, joinedSquads(league, isInvited)) ? 'join' : 'pickSquad';
}
