/*
 * Runs the lucky card creators against the sandbox for a signed-in user. The tests depend on their
 * order: the last one opens nothing itself and only looks for the time that the openings before it
 * have stored.
 */
import { setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { storage } from '../../test/platform/storage';
import { store } from '../core/store';
import * as luckyCards from './luckyCards';

const { sandbox, me } = setUpSignedInUser();

testActionCreators<typeof luckyCards>(sandbox, {
  getSurpriseBonusList: [() => luckyCards.getSurpriseBonusList(), { dispatched: [] }, {}],
  openSurpriseBonus: [
    () => {
      const card = sandbox.world.luckyCards.draw(me().id, 500);
      return luckyCards.openSurpriseBonus(card ?? {});
    },
    () => ({
      state: {
        'userReducer.walletBalance.total_amount': sandbox.world.ledger.walletBalance(me().id)
          .total_amount,
      },
    }),
    {},
  ],
});

test('a card that was opened on another phone counts as open', async () => {
  const card = sandbox.world.luckyCards.draw(me().id, 500);
  // The sandbox opens the card first, while the copy given to the creator still says that it is
  // closed. The callback must come all the same, and only once.
  sandbox.world.luckyCards.open(me().id, Number(card?.bonus_id));
  const handleOpen = jest.fn();
  await store.dispatch(luckyCards.openSurpriseBonus({ ...card, is_open: false }, handleOpen));
  expect(handleOpen).toHaveBeenCalledTimes(1);
});

test('the time when the last card was opened is stored', () => {
  expect(storage.values.has('surpriseCardLastOpened')).toBe(true);
});
