import {
  entryFeeSplit,
  missingAmount,
  withWalletBalances,
} from '../../../../core/leagues/entryFeeSplit';
import { MAX_SQUADS, ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import { toNumber } from '../../../../core/lists';
import {
  isFromRestrictedState,
  isPaidLeague,
  paidPlayBlocker,
  type PaidPlayUser,
} from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { WalletBalance } from '../../../../core/records/wallet';
import { emptyBalance } from '../../../../core/store/userReducer';

/*
 * These functions decide the result of a tap on a league. Each button has its own checks, and their
 * order matters. Numbers that are not loaded are NaN, so every comparison with them is false.
 */

export type JoinOutcome =
  /** The user must verify the Aadhaar, or enter age and state in the profile. */
  | 'aadhaar'
  | 'profile'
  /** The user has reached the maximum number of squads in this league. */
  | 'squadLimit'
  /** All squads of the user are in the league, so a new one is needed. */
  | 'pickSquad'
  | 'balance'
  | 'join'
  /** Opens the league's info sheet. */
  | 'info'
  | undefined;

interface JoinInput {
  league: League;
  /** The number of the user's squads for the match. Undefined until loaded. */
  squads: number | undefined;
  isInvited?: boolean;
  promocode?: PromoCodeEntry;
  wallet: WalletBalance;
}

const joinedSquads = (league: League, isInvited = false): number =>
  toNumber(isInvited ? league.joined_squads : league.total_joined_squads);

/** Checked first, so that no user pays or creates a squad for a league that accepts no more. */
const hasReachedSquadLimit = (league: League, allowsOneSquad = false): boolean =>
  ownPlacesLeft(league) <= 0 || (allowsOneSquad && joinedSquads(league) >= 1);

const hasNoUnusedSquad = (squads: number, joined: number): boolean =>
  squads === 0 || squads <= joined;
const hasUnusedSquad = (squads: number, joined: number): boolean => squads > (joined || 0);

/**
 * True if the wallet can't pay for one more squad. False if `squadsWithBonus` is missing or the
 * wallet is not loaded: the join screen checks again.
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

/** The button of a small tile: head-to-head leagues, battles and multipliers. */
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

/** The card of a league created by a user, except for its fee button. */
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

/** The fee button of the same card. */
export function decideRivalJoin(league: League, squads: number | undefined): JoinOutcome {
  const joined = joinedSquads(league);
  if (hasReachedSquadLimit(league)) return 'squadLimit';
  if (hasNoUnusedSquad(toNumber(squads), joined)) return 'pickSquad';
  return hasUnusedSquad(toNumber(squads), joined) ? 'join' : undefined;
}

/** "Join Now" on the league's info sheet. */
export function decideSheetJoin(league: League, squads: number, isInvited: boolean): JoinOutcome {
  const { league_type: kind, winning_amount_splitup: splitup } = league;
  const allowsOneSquad = kind === 'head_to_head' && !splitup?.multipleEntryAllowed;
  if (hasReachedSquadLimit(league, allowsOneSquad)) return 'squadLimit';
  return hasUnusedSquad(squads, joinedSquads(league, isInvited)) ? 'join' : 'pickSquad';
}
