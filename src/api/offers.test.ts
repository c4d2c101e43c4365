/*
 * Runs the action creators for banners, offers, activities and the bonus tree against the sandbox,
 * and checks the store, the dispatched actions, the toasts or the callback. `getOffers` reports a
 * failure through its action, so its row expects `unableToFetch` and no toast text. `getoffers`
 * hands its result to a callback and leaves the store alone, which is why its rows look at the
 * mock.
 */
import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as offers from './offers';
import { UNABLE_TO_PROCESS } from './toast';

/**
 * The spread makes a plain, mutable pair of title and text out of the shared constant.
 */
const failure: [string, string] = [...UNABLE_TO_PROCESS];
const { sandbox } = setUpSignedInUser();

testActionCreators<typeof offers>(sandbox, {
  getContestBannerData: [
    () => offers.getContestBannerData(),
    { state: { 'socialReducer.contestBannerData.type': 'deposit_bonus' } },
    {},
  ],
  getOffers: [
    () => offers.getOffers(),
    {
      state: {
        'userReducer.images': nonEmptyList,
        'userReducer.games': nonEmptyList,
        'userReducer.zvtEnabled': true,
      },
    },
    { dispatched: [{ type: t.GET_OFFERS, unableToFetch: true }] },
  ],
  getRecentActivities: [
    () => offers.getRecentActivities(),
    { state: { 'userReducer.activities': nonEmptyList } },
    { failure },
  ],
  getBonusTree: [
    () => offers.getBonusTree(),
    { state: { 'userReducer.bonusTree.cash_tree': nonEmptyList } },
    { failure },
  ],
  getoffers: [
    () => offers.getoffers(callbackMock),
    {
      callbackCalls: [
        [
          expect.objectContaining({
            status: 200,
            data: { offers: { deposit_offers: nonEmptyList } },
          }),
        ],
      ],
    },
    {},
  ],
});

test('"not found" means that the user has no deposit offers', async () => {
  const body = { message: 'No offers' };
  sandbox.interference.add({ path: '/user/social/deposit-offers', status: 404, body });
  // The table above uses the same mock, so its calls have to go first; otherwise an earlier one
  // could satisfy the check below.
  callbackMock.mockClear();
  await store.dispatch(offers.getoffers(callbackMock));
  expect(callbackMock).toHaveBeenCalledWith(expect.objectContaining({ status: 200, data: {} }));
});
