import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { store } from '../core/store';
import * as rewardStore from './rewardStore';

const address = {
  contactName: 'Asha',
  addressLine: '1 Fort Road',
  state: 'KA',
  city: 'Bengaluru',
  pinCode: '560001',
  contactNumber: '9000000001',
};
const findReward = (type: (kind: string | undefined) => boolean) =>
  sandbox.world.social.store.offers.find(({ reward_type }) => type(reward_type))!.id!;
const { sandbox, me } = setUpSignedInUser();

beforeAll(() => {
  sandbox.world.ledger.credit(me().id, 'perq', 9000, { transaction_type: 'PERQS_ADD' });
});

testActionCreators<typeof rewardStore>(sandbox, {
  getRedeemPerqsOffers: [
    () => rewardStore.getRedeemPerqsOffers(),
    { state: { 'socialReducer.RedeemPerqsOffers': nonEmptyList } },
    {},
  ],
  purchaseRedeemPerqsOffer: [
    () =>
      rewardStore.purchaseRedeemPerqsOffer(
        findReward((type) => type !== 'promo_code'),
        callbackMock,
        address,
      ),
    {
      callbackCalls: [[true]],
      success: [
        'Successfully Redeemed your reward',
        'Go to “Redeemed” page to know more about your reward.',
      ],
    },
    {
      failure: [
        'Something went wrong',
        'No Glimmo was deducted. Check your connection and try again.',
      ],
    },
  ],
  getRedeemedOffers: [
    () => rewardStore.getRedeemedOffers(),
    { state: { 'socialReducer.RedeemedOffers.0.delivery_address.pincode': '560001' } },
    {},
  ],
});

test('a purchase is stopped if the price has changed or is unknown', async () => {
  const offer = sandbox.world.social.store.offers[0]!;
  const perq = () => sandbox.world.ledger.balance(me().id).perq;
  await store.dispatch(rewardStore.getRedeemPerqsOffers());
  const balanceBefore = perq();
  offer.reward_cost = 500;
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/user/rewards', method: 'GET', status: 500 });
  await store.dispatch(rewardStore.purchaseRedeemPerqsOffer(offer.id, callbackMock));
  expect([perq(), callbackMock.mock.calls]).toEqual([balanceBefore, []]);
  await store.dispatch(rewardStore.purchaseRedeemPerqsOffer(offer.id, callbackMock));
  expect([perq(), callbackMock.mock.calls]).toEqual([balanceBefore, []]);
  expect(store.getState().commonReducer.errorMessage.description).toMatch('now costs 500 Glimmo');
  await store.dispatch(rewardStore.purchaseRedeemPerqsOffer(offer.id, callbackMock));
  expect(perq()).toBe(balanceBefore - 500);
});

test('a refused purchase shows the reason', async () => {
  const body = { err: 'You need more Glimmo for this reward.' };
  sandbox.interference.add({ path: '/user/rewards/purchase-reward', status: 402, body });
  await store.dispatch(rewardStore.purchaseRedeemPerqsOffer(1, callbackMock));
  expect(store.getState().commonReducer.errorMessage.description).toBe(body.err);
});
