import type { PromoCodeEntry } from '../../../core/records/offers';
import { getPromocodeOfferMatch } from '../matches/getPromocodeOfferMatch';
import type { OfferTooltip } from '../matches/SportMatchCarousel';

/** By the ids of the promo codes that a hint has already pointed at. */
export type SeenCodes = Partial<Record<string, true>>;

/** The match whose promo codes the user has not been told of, and what he has been told of then. */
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
