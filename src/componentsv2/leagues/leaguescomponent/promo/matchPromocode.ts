import { ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import { appliesToLeague, hasUsesLeft, promoContext } from '../../../../core/leagues/promoCodes';
import { orZero } from '../../../../core/lists';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

type Codes = readonly PromoCodeEntry[] | undefined;

/** True if the code has uses left and covers a squad that can still join. */
const isUsable = (code: PromoCodeEntry, league: League): boolean => {
  const { nThSquad = [] } = code.data ?? {};
  const joined = orZero(league.total_joined_squads);
  const coversLaterSquad =
    nThSquad.length === 0 || nThSquad.some((position) => Number(position) > joined);
  return coversLaterSquad && hasUsesLeft(code) && ownPlacesLeft(league) > 0;
};

/** The code that a league card shows: only codes for this match and league. */
export const getPromoCodeApplicable = (
  league: League,
  codes: Codes,
  matchId: Id | undefined,
): PromoCodeEntry | false =>
  codes?.find(
    (code) =>
      sameId(code.data?.match_id, matchId) &&
      sameId(code.data?.league_id, league.id) &&
      isUsable(code, league),
  ) ?? false;

/** The code that the info sheet shows. It may also be for all leagues of a type. */
export const getPromoCodeApplicableOnSheet = (
  league: League,
  codes: Codes,
): PromoCodeEntry | undefined =>
  codes?.find(
    (code) =>
      !!code.data &&
      (code.data.type !== 'league' ||
        (code.data.discount_type === 'free' && code.is_applied === true)) &&
      appliesToLeague(code.data, promoContext(league)) &&
      isUsable(code, league),
  );
