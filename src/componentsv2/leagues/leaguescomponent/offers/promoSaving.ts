import type { LeagueLists } from '../../../../core/leagueLists';
import { orZero, toNumber } from '../../../../core/lists';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

/** What a promo code saves in all, in rupees. */
export function promoSaving({ data }: PromoCodeEntry, league: League): number {
  const { discount_type: type, discount, nThSquad = [] } = data ?? {};
  const fee = orZero(league.entry_fee);
  if (type === 'free') return fee * (nThSquad.length || 1);
  return Math.floor((fee * toNumber(discount)) / 100) || 0;
}

/** The league that a promo code is for, among those of its match. */
export const getLeagueDataByLeagueId = (
  lists: LeagueLists | undefined,
  leagueId: Id | undefined,
): League | undefined =>
  Object.values(lists ?? {})
    .flat()
    .find(({ id }) => sameId(id, leagueId));
