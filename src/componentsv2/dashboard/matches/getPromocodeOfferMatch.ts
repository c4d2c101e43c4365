import { parseServerTime } from '../../../core/format/time';
import { sameId } from '../../../core/records/id';
import type { PromoCodeEntry } from '../../../core/records/offers';

/** Returns the match of the promo code that expires first, and all codes for this match. */
export function getPromocodeOfferMatch(codes: readonly PromoCodeEntry[]) {
  const [first, ...others] = codes;
  if (!first) return undefined;
  const expiringFirst = others.reduce(
    (earliest, code) =>
      parseServerTime(code.expiry_date) < parseServerTime(earliest.expiry_date) ? code : earliest,
    first,
  );
  const promocodeMatchId = expiringFirst.data?.match_id;
  return {
    promocodeMatchId,
    promocodeofMatch: codes.filter(({ data }) => sameId(data?.match_id, promocodeMatchId)),
  };
}
