import { reply, some, useSignedIn, walk } from '../../test/creators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as offers from './offers';
import { UNABLE } from './toast';

const failure: [string, string] = [...UNABLE];
const { sandbox } = useSignedIn();

walk<typeof offers>(sandbox, {
  getContestBannerData: [
    () => offers.getContestBannerData(),
    { holds: { 'socialReducer.contestBannerData.type': 'deposit_bonus' } },
    {},
  ],
  getOffers: [
    () => offers.getOffers(),
    {
      holds: {
        'userReducer.images': some,
        'userReducer.games': some,
        'userReducer.zvtEnabled': true,
      },
    },
    { sent: [{ type: t.GET_OFFERS, unableToFetch: true }] },
  ],
  getRecentActivities: [
    () => offers.getRecentActivities(),
    { holds: { 'userReducer.activities': some } },
    { failure },
  ],
  getBonusTree: [
    () => offers.getBonusTree(),
    { holds: { 'userReducer.bonusTree.cash_tree': some } },
    { failure },
  ],
  getoffers: [
    () => offers.getoffers(reply),
    {
      replies: [
        [expect.objectContaining({ status: 200, data: { offers: { deposit_offers: some } } })],
      ],
    },
    {},
  ],
});

test('"not found" means that the user has no deposit offers', async () => {
  const body = { message: 'No offers' };
  sandbox.interference.add({ path: '/user/social/deposit-offers', status: 404, body });
  reply.mockClear();
  await store.dispatch(offers.getoffers(reply));
  expect(reply).toHaveBeenCalledWith(expect.objectContaining({ status: 200, data: {} }));
});
