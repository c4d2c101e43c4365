import { orZero } from '../../../../core/lists';
import { hasUsesLeft, isMeantFor, promoContext } from '../../../../core/promoCodes';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../../../../core/records/offers';

type Codes = readonly PromoCodeEntry[] | undefined;

const isForNextSquad = (rule: PromoCodeRule, { total_joined_squads: joined }: League): boolean => {
  const next = Math.max(0, orZero(joined)) + 1;
  return !!rule.nThSquad?.some((position) => Number(position) === next);
};

/**
 * The code, applied by the user, that lowers the price of the next squad in the league. The join screen
 * asks `core/promoCodes.ts` instead: several squads may enter there.
 */
export const getPromocode = (league: League, codes: Codes): PromoCodeEntry | undefined =>
  codes?.find(
    (code) =>
      !!code.data &&
      code.is_applied === true &&
      hasUsesLeft(code) &&
      isMeantFor(code.data, promoContext(league)) &&
      isForNextSquad(code.data, league),
  );

/** What the server lists for this very match and league. */
export const getPromoCodeApplicable = (
  league: League,
  codes: Codes,
  matchId: Id | undefined,
): PromoCodeEntry | false =>
  codes?.find(
    ({ data }) => sameId(data?.match_id, matchId) && sameId(data?.league_id, league.id),
  ) ?? false;

/** The code whose offer the league's own page tells, whatever squad comes next. */
export const getPromoCodeApplicableOnSheet = (
  league: League,
  codes: Codes,
): PromoCodeEntry | undefined =>
  codes?.find(
    ({ data, is_applied }) =>
      !!data &&
      (data.type !== 'league' || (data.discount_type === 'free' && is_applied === true)) &&
      isMeantFor(data, promoContext(league)),
  );
