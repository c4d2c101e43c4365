import type { PromoCodeEntry } from '../../../core/records/offers';
import { getPromocodeOfferMatch } from '../matches/getPromocodeOfferMatch';
import type { OfferTooltip } from '../matches/SportMatchCarousel';

/** Ids of the promo codes that the user has seen a hint for. */
export type SeenCodes = Partial<Record<string, true>>;

/**
 * Returns a hint for a match with new promo codes, and the updated ids. Undefined if there are
 * none.
 */
export function findNewOffer(
  codes: readonly PromoCodeEntry[],
  seen: SeenCodes,
): { offerTooltip: OfferTooltip; seen: SeenCodes } | undefined {
  const { promocodeMatchId: matchId, promocodeofMatch: offers = [] } =
    getPromocodeOfferMatch(codes) ?? {};
  const ids = offers.map(({ id }) => String(id));
  if (!matchId || ids.every((id) => seen[id])) return undefined;
  return {
    offerTooltip: { showTooltip: true, matchId, promocodeLength: ids.length > 1 ? ids.length : '' },
    seen: { ...seen, ...Object.fromEntries(ids.map((id) => [id, true])) },
  };
}
