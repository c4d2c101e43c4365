import { setUpSignedInUser } from '../../test/actionCreators';
import { waitUntil } from '../../test/waitUntil';
import { store } from '../core/store';
import { claimGame } from './claimGame';
import { dailyCheckinClaim } from './missions';

const { sandbox } = setUpSignedInUser();
const path = '/user/social/daily-checkin-game';

test('a reward is found if the response gets lost, but not if the score did not arrive', async () => {
  await store.dispatch(dailyCheckinClaim());
  sandbox.interference.add({ path, cut: true, times: 9 });
  expect(await claimGame(23, false)).toEqual({ message: undefined });
  sandbox.interference.clear();

  sandbox.interference.add({ path, lost: true });
  expect(await claimGame(23, false)).toEqual({
    scores: { latest: 23 },
    claimed_reward: { reward_type: 'xp', xp_earned: 40 },
    nextTarget: { maximumReward: false, score: 35, reward_type: 'perq', reward_count: 25 },
  });
  // Users who have left the game are not invited to play it again.
  await waitUntil(() => store.getState().socialReducer.dailycheckin.enable_checkin === false);
  expect(await claimGame(99, false)).toEqual({ message: 'Come back tomorrow.' });
});

test('a game that was counted with status 201 returns its reward', async () => {
  const body = { scores: { latest: 7 }, claimed_reward: { reward_type: 'duck' } };
  sandbox.interference.add({ path, status: 201, body });
  expect(await claimGame(7, false)).toEqual(body);
});
