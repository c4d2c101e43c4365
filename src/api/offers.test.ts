import { storage } from '../../test/platform/storage';
import { reply, some, useSignedIn, walk } from '../../test/creators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as offers from './offers';
import { UNABLE } from './toast';

const { sandbox, me } = useSignedIn();
const failure: [string, string] = [...UNABLE];
const boards = () => sandbox.world.matches.leaderboards.series();

walk<typeof offers>(sandbox, {
  getEventList: [
    () => offers.getEventList(),
    () => ({
      holds: {
        'userReducer.leaderBoard.length': boards().length,
        'userReducer.leaderboardData.weekly.0.topUsers': some,
      },
    }),
    { failure },
  ],
  getLeaderBoardList: [
    () => offers.getLeaderBoardList(boards()[0]!.ref_id!, 'weekly', reply),
    () => ({
      replies: [[expect.objectContaining({ status: 200 })]],
      holds: { 'userReducer.ref_id': boards()[0]!.ref_id },
    }),
    { failure },
  ],
  getSeriesLeaderboardRank: [
    () => offers.getSeriesLeaderboardRank(),
    { holds: { 'userReducer.myseriesRank.rank': expect.any(Number) } },
    {},
  ],
  leaderBoardCardRank: [
    () => offers.leaderBoardCardRank(sandbox.world.matches.matches[0]!.id, reply),
    { replies: [[expect.any(Array)]] },
    { replies: [['failed']] },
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
  getRestrictedStates: [
    () => offers.getRestrictedStates(),
    {
      holds: {
        'userReducer.restrictedStates.restricted_states': expect.arrayContaining(['TELANGANA']),
      },
    },
    {},
  ],
  getBonusTree: [
    () => offers.getBonusTree(),
    { holds: { 'userReducer.bonusTree.cash_tree': some } },
    { failure },
  ],
  claimBonusTree: [
    () => {
      const path = '/user/wallet/cashtree-bonus?offer_id=1';
      sandbox.interference.add({ path, method: 'POST', status: 200 });
      return offers.claimBonusTree(1);
    },
    { sent: [] },
    { failure },
  ],
  getSurpriseBonusList: [() => offers.getSurpriseBonusList(), { sent: [] }, {}],
  openSurpriseBonus: [
    () => {
      const card = sandbox.world.luckyCards.draw(me().id, 500);
      return offers.openSurpriseBonus(card ?? {});
    },
    () => ({
      holds: {
        'userReducer.walletBalance.total_amount': sandbox.world.ledger.walletBalance(me().id)
          .total_amount,
      },
    }),
    {},
  ],
  seasonMissions: [
    () => offers.seasonMissions(me().id),
    { holds: { 'userReducer.seasonMissions.0.mission': some } },
    {},
  ],
  claimRewards: [
    () => {
      const missions = store.getState().userReducer.seasonMissions[0]?.mission ?? [];
      const done = missions.find(({ is_completed, is_rewarded }) => is_completed && !is_rewarded);
      return offers.claimRewards(done?.id ?? 0, me().id);
    },
    { sent: [{ type: t.CLAIM_REWARDS }] },
    {},
  ],
  showLeaderboarAnimanation: [
    () => offers.showLeaderboarAnimanation(true),
    { holds: { 'userReducer.show': true } },
  ],
  CoachMarkSteps: [() => offers.CoachMarkSteps(3), { holds: { 'userReducer.coachMarkSteps': 3 } }],
  TooltipCoachMarkSteps: [
    () => offers.TooltipCoachMarkSteps(4),
    { holds: { 'userReducer.tooltipCoachMarkSteps': 4 } },
  ],
  setCoachMarks: [
    () => offers.setCoachMarks(),
    { holds: { 'userReducer.coachMarkStatus': false } },
  ],
  setTooltipCoachMarks: [
    () => offers.setTooltipCoachMarks(true),
    { holds: { 'userReducer.tooltipCoachMarkStatus': true } },
  ],
  showPerqsSwipe: [
    () => offers.showPerqsSwipe(),
    { holds: { 'userReducer.showPerqsSwipe': true } },
  ],
});

test('a tournament is shown with its own board and the week of the events', async () => {
  const body = [
    { type: 'weekly', ref_id: 1 },
    { type: 'event_weekly', ref_id: 2 },
    { type: 'event', ref_id: '350' },
    { type: 'event', ref_id: 12 },
  ];
  sandbox.interference.add({ path: '/match/events/leaderboard', status: 200, body });
  const path = '/match/events/leaderboard/';
  sandbox.interference.add({ path, status: 200, body: { leaderboard: [{ rank: 1 }] }, times: 2 });
  await store.dispatch(offers.getEventList(350));
  expect(store.getState().userReducer.leaderBoard).toEqual([
    { type: 'event_weekly', ref_id: 2, topUsers: [{ rank: 1 }] },
    { type: 'event', ref_id: '350', topUsers: [{ rank: 1 }] },
  ]);
  expect(storage.values.has('surpriseCardLastOpened')).toBe(true);
});
