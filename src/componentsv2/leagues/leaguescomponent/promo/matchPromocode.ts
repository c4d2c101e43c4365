import { orZero, toNumber } from '../../../../core/lists';
import { hasUsesLeft } from '../../../../core/promoCodes';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../../../../core/records/offers';

type Codes = readonly PromoCodeEntry[] | undefined;

function isMeantFor(rule: PromoCodeRule, league: League): boolean {
  const [fee, tiedTo] = [toNumber(league.entry_fee), toNumber(rule.entry_fee)];
  const isOfKind = sameId(rule.league_type, league.league_type);
  switch (rule.type) {
    case 'league':
      return sameId(rule.league_id, league.id);
    case 'league_type':
      return isOfKind;
    case 'league_type_entry_fee':
      return isOfKind && fee === tiedTo;
    case 'league_type_entry_fee_above':
      return isOfKind && fee >= tiedTo;
    default:
      return false;
  }
}

const isForNextSquad = (rule: PromoCodeRule, { total_joined_squads: joined }: League): boolean => {
  const next = Math.max(0, orZero(joined)) + 1;
  return !!rule.nThSquad?.some((position) => Number(position) === next);
};

/**
 * The code, applied by the user, that lowers the price of the next squad in the league. The join screen
 * asks `core/promoCodes.ts` instead, which leaves more to the server.
 */
export const getPromocode = (league: League, codes: Codes): PromoCodeEntry | undefined =>
  codes?.find(
    (code) =>
      !!code.data &&
      code.is_applied === true &&
      hasUsesLeft(code) &&
      isMeantFor(code.data, league) &&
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
      isMeantFor(data, league),
  );
