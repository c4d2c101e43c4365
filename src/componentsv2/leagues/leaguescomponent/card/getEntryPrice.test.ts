import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../../../../core/records/offers';
import { getEntryPrice } from './getEntryPrice';

const discountCode = (discount: number, rule?: PromoCodeRule): PromoCodeEntry => ({
  data: { discount_type: 'discount', discount, nThSquad: [1], ...rule },
});
const freeCode: PromoCodeEntry = { data: { discount_type: 'free', nThSquad: [1] } };
const thirdSquadFree = {
  total_joined_squads: 2,
  winning_amount_splitup: { multipleEntries: 3, nthFreeSquads: [3] },
};
const allSquadsJoined = { total_joined_squads: 3, winning_amount_splitup: { multipleEntries: 3 } };

test.each<[League, PromoCodeEntry | undefined, string]>([
  [{ entry_fee: 1049 }, undefined, '₹1,049'],
  [{ entry_fee: 49 }, discountCode(10), '₹45 instead of ₹49'],
  [{ entry_fee: 10 }, discountCode(1), '₹10'],
  [{ entry_fee: 1049 }, freeCode, 'Free instead of ₹1,049'],
  // The code is for the first squad, and this is the second.
  [{ entry_fee: 49, total_joined_squads: 1 }, discountCode(10), '₹49'],
  [{ entry_fee: 49, ...thirdSquadFree }, undefined, 'Free instead of ₹49'],
  [
    { entry_fee: 49, ...thirdSquadFree },
    discountCode(10, { nThSquad: [3] }),
    'Free instead of ₹49',
  ],
  [{ entry_fee: 0 }, discountCode(10), 'Free'],
  // The user has reached the squad limit.
  [{ entry_fee: 49, ...allSquadsJoined }, discountCode(10, { nThSquad: [4] }), '₹49'],
])('the price of the next squad in %j with the code %j is %s', (league, code, expected) => {
  const { price, fullPrice } = getEntryPrice(league, code);
  expect(fullPrice ? `${price} instead of ${fullPrice}` : price).toBe(expected);
});
