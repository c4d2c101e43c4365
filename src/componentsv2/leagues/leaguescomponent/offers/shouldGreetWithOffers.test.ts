import { storage } from '../../../../platform/storage';
import { shouldGreetWithOffers } from './shouldGreetWithOffers';

const readStored = async () => JSON.parse((await storage.get('leagueOffers')) ?? 'null');
const ten = Array.from({ length: 10 }, (_, index) => index + 1);

test.each([
  ['a new user', undefined, true, true, [77]],
  ['a user who is not new', undefined, false, false, null],
  ['a second visit', '["77"]', true, false, ['77']],
  ['a visit after another match', '[5]', true, true, [5, 77]],
  ['a visit after ten matches', JSON.stringify(ten), true, false, ten],
  ['an unreadable list', '{', false, true, [77]],
])(
  '%s (stored: %s, new user: %s) opens the offers: %s',
  async (_who, before, isNew, isOpen, after) => {
    await storage.remove(['leagueOffers']);
    if (before) await storage.set('leagueOffers', before);
    expect(await shouldGreetWithOffers(77, isNew)).toBe(isOpen);
    expect(await readStored()).toEqual(after);
  },
);
