import { reply, some, useSignedIn, walk } from '../../test/creators';
import { storage } from '../../test/platform/storage';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as engagement from './engagement';

const { sandbox, me } = useSignedIn();
const storeDown: [string, string] = ['Something went wrong', 'Please try again later'];
const home = {
  contactName: 'Asha',
  addressLine: '1 Fort Road',
  state: 'KA',
  city: 'Bengaluru',
  pinCode: '560001',
  contactNumber: '9000000001',
};
const reward = (type: (kind: string | undefined) => boolean) =>
  sandbox.world.social.store.offers.find(({ reward_type }) => type(reward_type))!.id!;
const doneTask = () => sandbox.world.social.goals.tasksOf(me()).find((task) => task.is_completed);

beforeAll(() => {
  sandbox.world.ledger.credit(me().id, 'perq', 9000, { transaction_type: 'PERQS_ADD' });
});

walk<typeof engagement>(sandbox, {
  getUserProfile: [
    () => engagement.getUserProfile(undefined, reply),
    { replies: [[]], holds: { 'socialReducer.userProfile.tasks': some } },
    {},
  ],
  claimXp: [
    () => {
      const body = { xp: 25 };
      if (!doneTask())
        sandbox.interference.add({ path: '/user/social/claimxp', status: 200, body });
      return engagement.claimXp(doneTask()?.id ?? 1, me().id);
    },
    {
      sent: [
        {
          type: t.TOGGLE_ERROR_MESSAGE,
          showToast: true,
          errorMessage: { type: 'xp', xp: expect.any(Number) },
        },
      ],
    },
    {},
  ],
  dailyCheckinClaim: [
    () => engagement.dailyCheckinClaim(reply),
    () => ({
      replies: [[store.getState().socialReducer.dailycheckin]],
      holds: {
        'socialReducer.dailycheckin.checkins_completed':
          sandbox.world.social.checkins.stateOf(me()).checkins_completed! + 1,
      },
    }),
    {},
  ],
  getRewards: [() => engagement.getRewards(), { holds: { 'socialReducer.getRewards': some } }, {}],
  getContestBannerData: [
    () => engagement.getContestBannerData(),
    { holds: { 'socialReducer.contestBannerData.type': 'deposit_bonus' } },
    {},
  ],
  getRedeemPerqsOffers: [
    () => engagement.getRedeemPerqsOffers(),
    { holds: { 'socialReducer.RedeemPerqsOffers': some } },
    {},
  ],
  purchaseRedeemPerqsOffer: [
    () =>
      engagement.purchaseRedeemPerqsOffer(
        reward((type) => type !== 'promo_code'),
        reply,
        home,
      ),
    {
      replies: [[true]],
      success: [
        'Successfully Redeemed your reward',
        'Go to “Redeemed” page to know more about your reward.',
      ],
    },
    { failure: storeDown },
  ],
  getRedeemedOffers: [
    () => engagement.getRedeemedOffers(),
    { holds: { 'socialReducer.RedeemedOffers.0.delivery_address.pincode': '560001' } },
    {},
  ],
  postInfluencerMeme: [
    () => engagement.postInfluencerMeme('aGVsbG8='),
    {
      success: ['Uploaded successfully! 🥳', 'Your meme goes public once we have looked at it.'],
    },
    { failure: storeDown },
  ],
  getInfluencerLeaderBoard: [
    () => engagement.getInfluencerLeaderBoard(),
    { holds: { 'socialReducer.InfluencerLeaderBoard.leaderboardData': some } },
    {},
  ],
  getInfluncersPost: [
    () => engagement.getInfluncersPost(),
    { holds: { 'socialReducer.InfluncersPost.posts': some } },
    {},
  ],
  getInfluncersShareActions: [
    () => engagement.getInfluncersShareActions(),
    { holds: { 'socialReducer.InfluncersShareActions.share_actions': some } },
    {},
  ],
  copiedToaster: [
    () => engagement.copiedToaster('SUPER25'),
    { success: ['Copied! 🎫', 'Code: SUPER25'] },
  ],
  errorCashFree: [
    () => engagement.errorCashFree(),
    { failure: ['Payment failed', 'Something went wrong pls try again later!!'] },
  ],
  readAcademyTooltip: [
    () => engagement.readAcademyTooltip(),
    { sent: [{ type: t.READ_ACADEMY_GUIDELINES }] },
  ],
});

test.each([
  [
    [
      { is_completed: true, xp_claimed: true },
      { is_completed: true, xp_claimed: false },
    ],
    true,
  ],
  [[{ is_completed: false, xp_claimed: false }], false],
  [undefined, false],
])('the tasks %j have XP to claim: %s', async (tasks, value) => {
  sandbox.interference.add({ path: '/user/social/profile', status: 200, body: { tasks } });
  await store.dispatch(engagement.getUserProfile());
  expect(storage.values.get('unClaimedTaskXp')).toBe(JSON.stringify({ value }));
});

test('a reward that is refused tells why', async () => {
  const body = { err: 'You need more Glimmo for this reward.' };
  sandbox.interference.add({ path: '/user/rewards/purchase-reward', status: 402, body });
  await store.dispatch(engagement.purchaseRedeemPerqsOffer(1, reply));
  expect(store.getState().commonReducer.errorMessage.description).toBe(body.err);
});
