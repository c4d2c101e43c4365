import { roundToPaise, shortfall, sumRupees } from '../format/rupees';
import { orZero, toNumber } from '../lists';
import type { League } from '../records/league';
import type { PromoCodeEntry } from '../records/offers';
import type { WalletBalance } from '../records/wallet';
import { emptyBalance } from '../store/userReducer';

/** The price of entering a league, and how much of it each balance of the wallet pays. */
export interface EntryFeeSplit {
  /** Before discounts, including squads that enter free. */
  entryFee: number;
  bonus: number;
  unutilized: number;
  withdrawal: number;
  /** In whole rupees, or "FREE" if discounts make a paid league free. */
  entryFeeAfterDiscount: number | 'FREE';
}

/** Which of the user's squads in a league enter free, counted from 1. */
export const freeSquadPositions = ({ winning_amount_splitup: splitup }: League): number[] =>
  (splitup?.nthFreeSquads ?? []).map((position) => Math.trunc(Number(position)));

/** Which of the user's squads in a league get the discount of the code, counted from 1. */
export function positionsCoveredByCode(
  { is_applied, data }: PromoCodeEntry,
  joinedSquads: number,
): number[] {
  const positions = data?.nThSquad ?? [];
  const isForAnySquad = data?.squad_position === 'any' && positions.length === 0 && is_applied;
  return isForAnySquad ? [joinedSquads + 1] : positions.map(Number);
}

function getDiscount({ data }: PromoCodeEntry, fee: number): number {
  if (data?.discount_type === 'free') return fee;
  return data?.discount_type === 'discount' ? fee * (orZero(data.discount) / 100) : 0;
}

/** Calculates the price for the selected squads. If none is selected, for one squad. */
export function entryFeeSplit(
  league: League,
  selectedSquads: number,
  promocode: PromoCodeEntry = {},
): EntryFeeSplit {
  const squads = selectedSquads || 1;
  const fee = orZero(league.entry_fee);
  const joinedSquads = orZero(league.total_joined_squads);
  const isEntering = (position: number) =>
    position > joinedSquads && position <= joinedSquads + squads;

  const freeSquads = freeSquadPositions(league);
  const free = freeSquads.filter(isEntering).length;
  const discounted = positionsCoveredByCode(promocode, joinedSquads).filter(
    (position) => isEntering(position) && !freeSquads.includes(position),
  ).length;

  const entryFee = squads * fee;
  let rest = entryFee - free * fee;
  for (let squad = 0; squad < discounted; squad++) rest -= getDiscount(promocode, fee);
  // Removes floating-point noise before rounding up: 43.00000000000001 must not become 44.
  const payable = Math.max(0, Math.ceil(Number(rest.toFixed(6))));

  const bonus = Math.min(calculateBonus(league, squads - free, fee), payable);
  const unutilized = Math.min(
    roundToPaise(payable - bonus),
    orZero(league.wallet_unutilized_amount),
  );
  return {
    entryFee,
    bonus,
    unutilized,
    withdrawal: roundToPaise(payable - (bonus + unutilized)),
    entryFeeAfterDiscount: entryFee !== 0 && payable === 0 ? 'FREE' : payable,
  };
}

/** The league limits how many of the user's squads may use bonus cash. */
function calculateBonus(league: League, paidSquads: number, fee: number): number {
  const allowed = orZero(league.winning_amount_splitup?.squadsWithBonus);
  const left = allowed - toNumber(league.total_bonus_joined_squads);
  if (!allowed || !(left > 0)) return 0;
  return Math.min(Math.min(left, paidSquads) * fee, orZero(league.wallet_bonus_amount));
}

/** Returns the deposit that the user needs to pay the fee. */
export function missingAmount(league: League, split: EntryFeeSplit): number {
  const { entryFeeAfterDiscount: payable, bonus } = split;
  if (payable === 'FREE') return 0;
  const cash = sumRupees(league.wallet_withdrawal_amount, league.wallet_unutilized_amount);
  return shortfall(payable - bonus, cash);
}

/** Servers only send the balances with a league that is being joined. */
export const withWalletBalances = (league: League, wallet: Partial<WalletBalance>): League => ({
  ...league,
  total_bonus_joined_squads: orZero(league.total_bonus_joined_squads),
  wallet_total_amount: wallet.total_amount,
  wallet_bonus_amount: wallet.bonus_amount,
  wallet_unutilized_amount: wallet.unutilized_amount,
  wallet_withdrawal_amount: wallet.withdrawal_amount,
});

/** Some servers send the balances only after a join. Until then, uses those of the wallet. */
export const withMissingBalances = (league: League, wallet: WalletBalance): League =>
  league.wallet_unutilized_amount === undefined && wallet !== emptyBalance
    ? withWalletBalances(league, wallet)
    : league;
