import { callbackMock, nonEmptyList, setUpSignedInUser, testCreators } from '../../test/creators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as offers from './offers';
import { UNABLE_TO_PROCESS } from './toast';

const failure: [string, string] = [...UNABLE_TO_PROCESS];
const { sandbox } = setUpSignedInUser();

testCreators<typeof offers>(sandbox, {
  getContestBannerData: [
    () => offers.getContestBannerData(),
    { holds: { 'socialReducer.contestBannerData.type': 'deposit_bonus' } },
    {},
  ],
  getOffers: [
    () => offers.getOffers(),
    {
      holds: {
        'userReducer.images': nonEmptyList,
        'userReducer.games': nonEmptyList,
        'userReducer.zvtEnabled': true,
      },
    },
    { sent: [{ type: t.GET_OFFERS, unableToFetch: true }] },
  ],
  getRecentActivities: [
    () => offers.getRecentActivities(),
    { holds: { 'userReducer.activities': nonEmptyList } },
    { failure },
  ],
  getBonusTree: [
    () => offers.getBonusTree(),
    { holds: { 'userReducer.bonusTree.cash_tree': nonEmptyList } },
    { failure },
  ],
  getoffers: [
    () => offers.getoffers(callbackMock),
    {
      replies: [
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
  callbackMock.mockClear();
  await store.dispatch(offers.getoffers(callbackMock));
  expect(callbackMock).toHaveBeenCalledWith(expect.objectContaining({ status: 200, data: {} }));
});
