import { orZero, toNumber } from '../../../../core/lists';
import {
  isFromRestrictedState,
  isPaidLeague,
  paidPlayBar,
  type PaidPlayer,
} from '../../../../core/paidPlay';
import { MOST_SQUADS, ownPlacesLeft } from '../../../../core/placesLeft';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { WalletBalance } from '../../../../core/records/wallet';
import { addUp } from '../../../../core/rupees';
import { unknownBalance } from '../../../../core/store/userReducer';
import { discountOf } from '../card/entryPrice';
import { isNextSquadFree } from '../card/freeSquads';

/*
 * What a tap on a league leads to. Each way into a league asks its own questions, in its own order. A
 * figure that is not known yet is NaN: it is neither zero nor more or less than anything.
 */

export type JoinOutcome =
  /** Playing for money needs a checked identity, or the user's age and state. */
  | 'aadhaar'
  | 'profile'
  /** As many of the user's squads are in the league as may be. */
  | 'cap'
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

/**
 * Whoever can enter no more squads hears it before he pays, or makes another one. Where the league names no
 * limit, `most` holds.
 */
const isCapped = (league: League, most = Infinity): boolean =>
  ownPlacesLeft(league) <= 0 || toNumber(league.total_joined_squads) >= most;

const joinedSquads = (league: League, isInvited = false): number =>
  toNumber(isInvited ? league.joined_squads : league.total_joined_squads);

const hasNoSpare = (squads: number, joined: number): boolean => squads === 0 || squads <= joined;
const hasSpare = (squads: number, joined: number): boolean => squads > (joined || 0);

/** How many more of the user's squads may use bonus cash; NaN where the league does not say so. */
export const squadsWithBonusLeft = (league: League): number =>
  toNumber(league.winning_amount_splitup?.squadsWithBonus) -
  orZero(league.total_bonus_joined_squads);

/**
 * Whether the wallet covers the fee. Bonus cash counts only where the league takes it for one more squad. A
 * league that does not say so, and a wallet that is not known yet, are left to the next screen.
 */
function decideByWallet({ league, promocode, wallet }: Joining): JoinOutcome {
  const { withdrawal_amount: winnings, unutilized_amount: deposits, bonus_amount: bonus } = wallet;
  const { discount_type: type } = promocode?.data ?? {};
  if (type === 'free' || isNextSquadFree(league)) return 'join';
  if (wallet === unknownBalance) return undefined;

  const withBonus = squadsWithBonusLeft(league);
  if (Number.isNaN(withBonus)) return undefined;
  const takesBonus = withBonus > 0;

  const fee = toNumber(league.entry_fee);
  const balance = takesBonus ? addUp(winnings, deposits, bonus) : addUp(winnings, deposits);
  const isCut = type === 'discount' || takesBonus;
  if (isCut && balance >= fee - discountOf(league, promocode)) return 'join';
  return balance < fee ? 'balance' : undefined;
}

/** The entry button of a league card. */
export function decideJoin(joining: Joining, player: PaidPlayer, fromStore?: boolean): JoinOutcome {
  const { league, isInvited } = joining;
  const bar = paidPlayBar(league, player, fromStore);
  if (bar) return bar;

  const squads = toNumber(joining.squads);
  const joined = joinedSquads(league, isInvited);
  if (isCapped(league, MOST_SQUADS)) return 'cap';
  if (isInvited && squads > joined) return 'join';
  if (hasNoSpare(squads, joined)) return 'pickSquad';
  return decideByWallet(joining) ?? (hasSpare(squads, joined) ? 'join' : undefined);
}

interface ElasticJoining extends Joining {
  maxAllowedSquads: number | undefined;
}

/** The entry button of an elastic league. */
export function decideElasticJoin(
  joining: ElasticJoining,
  player: PaidPlayer,
  fromStore?: boolean,
): JoinOutcome {
  const { league, isInvited } = joining;
  if (paidPlayBar(league, player, fromStore) === 'profile') return 'profile';

  const squads = toNumber(joining.squads);
  const joined = joinedSquads(league, isInvited);
  if (isCapped(league, joining.maxAllowedSquads)) return 'cap';
  if (isInvited && squads > joined) return 'join';
  if (hasNoSpare(squads, joined)) return 'pickSquad';
  return decideByWallet(joining) ?? (hasSpare(squads, joined) ? 'join' : undefined);
}

/** The button of a small tile: one against one, battles and multipliers. */
export function decideH2HJoin(
  joining: Joining,
  player: PaidPlayer,
  fromStore?: boolean,
): JoinOutcome {
  const { league, promocode, wallet } = joining;
  const bar = paidPlayBar(league, player, fromStore);
  if (bar) return bar;

  const squads = toNumber(joining.squads);
  const joined = joinedSquads(league);
  const isSingle = !league.winning_amount_splitup?.multipleEntryAllowed;
  if (isCapped(league, isSingle ? 1 : undefined)) return 'cap';
  if (hasNoSpare(squads, joined)) return 'pickSquad';

  const cash = addUp(wallet.withdrawal_amount, wallet.unutilized_amount);
  const isCovered =
    promocode?.data?.discount_type === 'discount' &&
    cash >= toNumber(league.entry_fee) - discountOf(league, promocode);
  return isCovered || hasSpare(squads, joined) ? 'join' : undefined;
}

/** The card of a league that a user made, beside its fee button. */
export function decideRivalTap(
  league: League,
  player: PaidPlayer,
  fromStore?: boolean,
): JoinOutcome {
  if (isPaidLeague(league) && isFromRestrictedState(player)) return 'aadhaar';
  const bar = paidPlayBar(league, player, fromStore);
  if (bar) return bar;
  const mayJoinOften = league.winning_amount_splitup?.multipleEntryAllowed;
  return mayJoinOften && joinedSquads(league) === MOST_SQUADS ? 'cap' : 'info';
}

/** The fee button of that card. */
export function decideRivalJoin(
  league: League,
  squads: number | undefined,
  maxAllowedSquads: number | undefined,
): JoinOutcome {
  const joined = joinedSquads(league);
  if (isCapped(league, maxAllowedSquads)) return 'cap';
  if (hasNoSpare(toNumber(squads), joined)) return 'pickSquad';
  return hasSpare(toNumber(squads), joined) ? 'join' : undefined;
}

/** "Join Now" on the league's own page. */
export function decideSheetJoin(league: League, squads: number, isInvited: boolean): JoinOutcome {
  const { league_type: kind, winning_amount_splitup: splitup } = league;
  const isSingle = kind === 'head_to_head' && !splitup?.multipleEntryAllowed;
  if (isCapped(league, isSingle ? 1 : MOST_SQUADS)) return 'cap';
  return hasSpare(squads, joinedSquads(league, isInvited)) ? 'join' : 'pickSquad';
}
