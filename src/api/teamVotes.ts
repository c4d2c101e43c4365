import * as t from '../core/actionTypes';
import { TEAM_VOTE } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { TeamVoteCount } from '../core/records/match';
import type { Dispatch, Thunk } from '../core/store';
import { createLatestIdGuard } from './http/latestIdGuard';
import { pauseUntilConnected } from './http/pause';
import { getList, post, put, requestConfigs, thunk, withQuery } from './http/request';
import { joinedLeaguesByMatchId } from './leagues';

const plainAccept = { config: requestConfigs.plainAccept };

const votesGuard = createLatestIdGuard();

export const getTeamVote = (matchId: Id, questionId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isCurrent = votesGuard(matchId, () => dispatch({ type: t.GET_TEAM_VOTE }));
    const url = withQuery(TEAM_VOTE, { match_id: matchId, id: questionId });
    const response = await getList<TeamVoteCount>(url, plainAccept);
    if (!response.failed && response.data && isCurrent()) {
      dispatch({ type: t.GET_TEAM_VOTE, count: response.data[0] });
    }
    return !response.failed;
  });

export interface TeamVoteBody {
  question_id: Id;
  answer: unknown;
  user_id: Id;
  match_id: Id;
}

/**
 * A vote without a response may still count: loads the current votes once the phone is connected.
 */
async function findVote({ match_id, question_id }: TeamVoteBody, dispatch: Dispatch) {
  await pauseUntilConnected(500);
  void dispatch(getTeamVote(match_id, question_id));
  await dispatch(joinedLeaguesByMatchId(match_id));
}

export const teamVote = (body: TeamVoteBody): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post<unknown>(TEAM_VOTE, body, {
      config: requestConfigs.uncredentialed,
    });
    if (response.failed) {
      await findVote(body, dispatch);
      return false;
    }
    void dispatch(joinedLeaguesByMatchId(body.match_id));
    dispatch({ type: t.TEAM_VOTE, teamVote: response.data });
    return true;
  });

export const editTeamVote = (body: TeamVoteBody): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await put<unknown>(TEAM_VOTE, body, plainAccept);
    if (response.failed) return findVote(body, dispatch);
    void dispatch(joinedLeaguesByMatchId(body.match_id));
    if (!response.data) return;
    void dispatch(getTeamVote(body.match_id, body.question_id));
    dispatch({ type: t.EDIT_TEAM_VOTE, message: response.data });
  });
