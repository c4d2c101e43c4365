import type { PromoCodeEntry } from '../../../core/records/offers';
import { findNewOffer } from './findNewOffer';

test('the hint for a match appears again only for new promo codes', () => {
  const code = (id: number, match_id: number): PromoCodeEntry => ({
    id,
    expiry_date: `2024-05-0${match_id}`,
    data: { match_id },
  });
  const first = findNewOffer([code(1, 7), code(2, 8)], {});
  const hint = { showTooltip: true, matchId: 7, promocodeLength: '' };
  expect(first).toEqual({ offerTooltip: hint, seen: { 1: true } });

  const codes = [code(1, 7), code(3, 7), code(4, 7)];
  const second = findNewOffer(codes, first!.seen);
  expect(second?.offerTooltip).toEqual({ ...hint, promocodeLength: 3 });
  expect(findNewOffer(codes, second!.seen)).toBeUndefined();
  expect(findNewOffer([], {})).toBeUndefined();
});
