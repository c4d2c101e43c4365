import { entryFeeSplit, positionsCoveredByCode } from '../../../../core/leagues/entryFeeSplit';
import type { LeagueLists } from '../../../../core/leagues/leagueLists';
import { ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import { hasUsesLeft } from '../../../../core/leagues/promoCodes';
import { orZero } from '../../../../core/lists';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

/** In rupees. */
function calculateSaving(squads: number, code: PromoCodeEntry, league: League): number {
  const getPrice = (appliedCode?: PromoCodeEntry) =>
    orZero(entryFeeSplit(league, squads, appliedCode).entryFeeAfterDiscount);
  return getPrice() - getPrice(code);
}

export interface OwnOffer {
  /** Marked as applied, so that its price can be calculated. */
  code: PromoCodeEntry;
  /** Undefined if the league no longer exists. */
  league?: League;
  /** In rupees, for all squads that can still join with the code. */
  saving: number;
}

/**
 * Returns the user's codes for a match that lower the price of another squad, and those whose
 * league no longer exists. Empty until the leagues are loaded.
 */
export function getOwnOffers(
  codes: readonly PromoCodeEntry[],
  lists: LeagueLists | undefined,
  matchId?: Id,
): OwnOffer[] {
  if (!lists) return [];
  const leagues = Object.values(lists).flat();
  return codes.flatMap((entry) => {
    const { match_id, league_id } = entry.data ?? {};
    if (!sameId(match_id, matchId) || !hasUsesLeft(entry)) return [];
    const code = { ...entry, is_applied: true };
    const league = leagues.find(({ id }) => sameId(id, league_id));
    if (!league) return [{ code, saving: 0 }];
    if (ownPlacesLeft(league) <= 0) return [];
    const joined = orZero(league.total_joined_squads);
    const lastPosition = Math.max(joined, ...positionsCoveredByCode(code, joined));
    const saving = lastPosition > joined ? calculateSaving(lastPosition - joined, code, league) : 0;
    return saving > 0 ? [{ code, league, saving }] : [];
  });
}
