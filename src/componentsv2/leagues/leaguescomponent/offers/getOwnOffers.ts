import { entryFeeSplit, positionsCoveredByCode } from '../../../../core/entryFeeSplit';
import type { LeagueLists } from '../../../../core/leagueLists';
import { orZero } from '../../../../core/lists';
import { ownPlacesLeft } from '../../../../core/placesLeft';
import { hasUsesLeft } from '../../../../core/promoCodes';
import { sameId, type Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

/** What so many squads save with a code, in rupees. */
function calculateSaving(squads: number, code: PromoCodeEntry, league: League): number {
  const getPrice = (appliedCode?: PromoCodeEntry) =>
    orZero(entryFeeSplit(league, squads, appliedCode).entryFeeAfterDiscount);
  return getPrice() - getPrice(code);
}

export interface OwnOffer {
  /** As it counts when the offer is taken up. */
  code: PromoCodeEntry;
  /** Missing when it is gone. */
  league?: League;
  /** Of all squads that can still enter with the code. */
  saving: number;
}

/**
 * The user's own codes for leagues of a match, while they lower the price of a squad that is still to come.
 * Nobody can tell before the leagues are known.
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
