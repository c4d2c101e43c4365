/*
 * Checks the two steps behind the promo code hint: choosing the match from the codes, and finding
 * the scroll offset and the left edge of the hint for it.
 */
import type { PromoCodeEntry } from '../../../core/records/offers';
import { findOfferPosition } from './findOfferPosition';
import { getPromocodeOfferMatch } from './getPromocodeOfferMatch';

const code = (id: number, expiry_date: string, match_id: number): PromoCodeEntry => ({
  id,
  expiry_date,
  data: { match_id },
});

test('the hint is for the match whose code expires first, with all of its codes', () => {
  // Codes 2 and 3 expire on the same day. The earlier one in the list wins, so the match is 9, and
  // its later code 4 is returned too, in list order.
  const [late, first, tie, other] = [
    code(1, '2024-05-02', 7),
    code(2, '2024-05-01', 9),
    code(3, '2024-05-01', 7),
    code(4, '2024-06-01', 9),
  ] as const;
  expect(getPromocodeOfferMatch([late, first, tie, other])).toEqual({
    promocodeMatchId: 9,
    promocodeofMatch: [first, other],
  });
  expect(getPromocodeOfferMatch([])).toBeUndefined();
});

// In the third row, the fourth card would need an offset of 570, but a row of 762 in a window of
// 392 can scroll by only 370. The hint's left edge is then 16 + 555 + 15 - 370 = 216. Two cards
// fill the window exactly, so nothing scrolls.
test.each([
  // [matches, match with the offer, scroll offset, left edge of the hint]
  [6, 1, 0, 31],
  [6, 3, 380, 21],
  [4, 4, 370, 216],
  [2, 2, 0, 216],
])(
  'with %d matches and an offer for number %d, the row scrolls by %d',
  (count, matchId, scroll, left) => {
    // The ids are strings while the offer's is a number, so the search must match across both
    // types.
    const matches = Array.from({ length: count }, (_, index) => ({ id: String(index + 1) }));
    expect(findOfferPosition(matches, matchId, 392)).toEqual({ scroll, left });
    // Number 6 is either missing from the list or beyond the first five cards, so there is no
    // position.
    expect(findOfferPosition(matches, 6, 392)).toBeUndefined();
  },
);
