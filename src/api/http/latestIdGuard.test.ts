/*
 * Loads data for match 1, then switches to match 2 while a second response for match 1 is still on
 * its way. The value 9 must leave the store on the switch and must not return with the late
 * response.
 */
import { setUpSignedInUser } from '../../../test/actionCreators';
import { store } from '../../core/store';
import { getTeamVote } from '../teamVotes';
import { getunreadAcademyArticles } from '../unreadArticles';

const { sandbox } = setUpSignedInUser();

test.each([
  ['votes', '/match/leagues/team-voting', [{ answer1_count: 9 }], 'teamVoteCount.answer1_count'],
  ['unread articles', '/user/article/unread-articles', { unreadArticles: 9 }, 'unreadArticles'],
])('the %s of a match are not shown for the next match', async (what, path, body, place) => {
  const load = (matchId: number) =>
    store.dispatch(
      what === 'votes' ? getTeamVote(matchId, matchId) : getunreadAcademyArticles(matchId),
    );
  const state = () => store.getState().leaguesReducer;
  const response = { path, status: 200, body };
  sandbox.interference.add(response);
  await load(1);
  expect(state()).toHaveProperty(place, 9);

  sandbox.interference.add({ ...response, delay: 200 });
  const late = load(1);
  sandbox.interference.add({ path, cut: true });
  // After 50 of its 200 ms, the request for match 1 is sent but still unanswered.
  await new Promise((resolve) => setTimeout(resolve, 50));
  const next = load(2);
  // Nothing is awaited since `load(2)`, so the dispatch itself must have emptied the place.
  expect(state()).not.toHaveProperty(place, 9);
  await Promise.all([late, next]);
  expect(state()).not.toHaveProperty(place, 9);
});
