/*
 * Runs the mission action creators against the sandbox with a signed-in user, and checks the
 * actions they dispatch or the state they leave in the store. A row holds the call, what its
 * success should bring and what a failure should bring. The rows that claim XP or a reward choose
 * their task or mission only when the call runs, from what the sandbox or the store holds by then.
 */
import { nonEmptyList, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as missions from './missions';

const { sandbox, me } = setUpSignedInUser();
const doneTask = () => sandbox.world.social.goals.tasksOf(me()).find((task) => task.is_completed);

testActionCreators<typeof missions>(sandbox, {
  claimXp: [
    () => {
      const body = { xp: 25 };
      // Only a user without a completed task needs this prepared response; the call then goes out
      // with task 1.
      if (!doneTask())
        sandbox.interference.add({ path: '/user/social/claimxp', status: 200, body });
      return missions.claimXp(doneTask()?.id ?? 1, me().id);
    },
    {
      dispatched: [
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
    () => missions.dailyCheckinClaim(),
    () => ({
      state: {
        'socialReducer.dailycheckin.checkins_completed':
          sandbox.world.social.checkins.stateOf(me()).checkins_completed! + 1,
      },
    }),
    {},
  ],
  getRewards: [
    () => missions.getRewards(),
    { state: { 'socialReducer.getRewards': nonEmptyList } },
    {},
  ],
  seasonMissions: [
    () => missions.seasonMissions(me().id),
    { state: { 'userReducer.seasonMissions.0.mission': nonEmptyList } },
    {},
  ],
  claimRewards: [
    () => {
      // Reads what an earlier load has put into the store. With nothing loaded, the list is empty
      // and the id falls back to 0.
      const listed = store.getState().userReducer.seasonMissions[0]?.mission ?? [];
      const done = listed.find(({ is_completed, is_rewarded }) => is_completed && !is_rewarded);
      return missions.claimRewards(done?.id ?? 0, me().id);
    },
    { dispatched: [{ type: t.CLAIM_REWARDS }] },
    {},
  ],
});
