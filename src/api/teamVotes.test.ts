import type { LiveMatch } from '../../sandbox/matches/match';
import { setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { store } from '../core/store';
import * as teamVotes from './teamVotes';

const { sandbox, me } = setUpSignedInUser();
let match: LiveMatch;

beforeAll(() => {
  match = sandbox.world.matches.matches.find(
    ({ isUpcoming, isClosed }) => isUpcoming && !isClosed,
  )!;
});

const vote = (option: 0 | 1) => ({
  question_id: match.id,
  answer: match.record.question!.options![option],
  user_id: me().id,
  match_id: match.id,
});

testActionCreators<typeof teamVotes>(sandbox, {
  teamVote: [
    () => teamVotes.teamVote(vote(0)),
    () => ({ state: { [`leaguesReducer.question.${match.id}`]: expect.anything() } }),
    {},
  ],
  editTeamVote: [
    () => teamVotes.editTeamVote(vote(1)),
    { state: { 'leaguesReducer.teamVoteCount.answer2_count': expect.any(Number) } },
    {},
  ],
  getTeamVote: [
    () => teamVotes.getTeamVote(match.id, match.id),
    { state: { 'leaguesReducer.teamVoteCount.answer1_count': expect.any(Number) } },
    {},
  ],
});

test('a changed vote is shown even if the response gets lost', async () => {
  const { answer } = vote(0);
  sandbox.interference.add({ path: '/match/leagues/team-voting', method: 'PUT', lost: true });
  await store.dispatch(teamVotes.editTeamVote(vote(0)));
  expect(store.getState().leaguesReducer.teamVoting[match.id]).toEqual({ answer });
});
