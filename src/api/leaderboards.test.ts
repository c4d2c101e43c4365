/*
 * Runs the leaderboard loaders against a sandbox server as a signed-in user, and compares the
 * store, the callback calls and the failure messages with what the sandbox holds. Expectations
 * that depend on sandbox data are functions, so they are read when a test runs. A separate test
 * replaces the server's answers to check which boards are kept for one tournament.
 */
import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { store } from '../core/store';
import * as leaderboards from './leaderboards';
import { UNABLE_TO_PROCESS } from './toast';

const failure: [string, string] = [...UNABLE_TO_PROCESS];
/**
 * Can name `sandbox` ahead of its declaration because the body runs later, when a test calls it.
 */
const getLeaderboards = () => sandbox.world.matches.leaderboards.series();
const { sandbox } = setUpSignedInUser();

testActionCreators<typeof leaderboards>(sandbox, {
  getEventList: [
    () => leaderboards.getEventList(),
    () => ({
      state: {
        'userReducer.leaderBoard.length': getLeaderboards().length,
        'userReducer.leaderboardData.weekly.0.topUsers': nonEmptyList,
      },
    }),
    { failure },
  ],
  getLeaderBoardList: [
    () => leaderboards.getLeaderBoardList(getLeaderboards()[0]!.ref_id!, 'weekly', callbackMock),
    () => ({
      callbackCalls: [[expect.objectContaining({ status: 200 })]],
      state: { 'userReducer.ref_id': getLeaderboards()[0]!.ref_id },
    }),
    { failure },
  ],
  getSeriesLeaderboardRank: [
    () => leaderboards.getSeriesLeaderboardRank(),
    { state: { 'userReducer.myseriesRank.rank': expect.any(Number) } },
    {},
  ],
  leaderBoardCardRank: [
    () => leaderboards.leaderBoardCardRank(sandbox.world.matches.matches[0]!.id, callbackMock),
    { callbackCalls: [[expect.any(Array)]] },
    { callbackCalls: [['failed']] },
  ],
});

test('a tournament has its own leaderboard and the weekly one of events', async () => {
  const body = [
    { type: 'weekly', ref_id: 1 },
    { type: 'event_weekly', ref_id: 2 },
    { type: 'event', ref_id: '350' },
    { type: 'event', ref_id: 12 },
  ];
  sandbox.interference.add({ path: '/match/events/leaderboard', status: 200, body });
  const path = '/match/events/leaderboard/';
  // Two answers are enough: of the rows above, `event_weekly` 2 and `event` '350' are kept, and
  // each leads to one request for top users. `weekly` 1 and `event` 12 are dropped. The string
  // '350' has to match the number 350.
  sandbox.interference.add({ path, status: 200, body: { leaderboard: [{ rank: 1 }] }, times: 2 });
  await store.dispatch(leaderboards.getEventList(350));
  expect(store.getState().userReducer.leaderBoard).toEqual([
    { type: 'event_weekly', ref_id: 2, topUsers: [{ rank: 1 }] },
    { type: 'event', ref_id: '350', topUsers: [{ rank: 1 }] },
  ]);
});
