import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  CREATE_SQUAD,
  CRICKET_BASE_URL,
  GET_MY_SQUADS_BY_MATCH_ID,
  SWITCH_SQUADS,
} from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { League } from '../core/records/league';
import type { Squad } from '../core/records/squad';
import type { RootState, Thunk } from '../core/store';
import type { Navigation } from '../shell/NavigationService';
import {
  appendEncoded,
  getFailureReason,
  getList,
  post,
  put,
  thunk,
  type ApiResponse,
  type ServerTexts,
} from './http/request';
import { retryWhenSilent } from './http/retry';
import { squadStaleGuard } from './http/staleGuard';
import { leaguesByMatchId, mySquadsByMatchId } from './leagues';
import { findJoinedLeague } from './payments/enterLeague';
import { type Find, isRefusal, NOTHING_DONE, recover, toResponse } from './payments/lostResponses';
import { logRegistration } from './session/sessionStart';
import { failureToast, successToast } from './toast';

type Navigator = Pick<Navigation, 'navigate'>;

export interface SquadSaveBody {
  squad: Id[];
  captain_id: Id;
  vice_captain_id: Id;
  match_id: Id;
  event_id: 1;
  /** The impact player, who is not in `squad` then, or the kabaddi substitute. */
  super_sub_player_id?: Id;
  /** The saved squad that this one replaces. */
  user_team_id?: Id;
}

const SQUADS = `${CRICKET_BASE_URL}${CREATE_SQUAD}`;
const SAME_SQUAD = 'Already created same squad for this match';
const NOT_SAVED = {
  title: 'SQUAD CREATION FAILED',
  message: 'Check your connection and try again.',
} satisfies ServerTexts;

const joinIds = (ids: readonly (Id | undefined)[]): string => ids.map(String).sort().join();

/**
 * Finds out whether the user has this squad: null if not, undefined if the request failed. The
 * server refuses identical squads.
 */
async function findSquad(body: SquadSaveBody): Promise<ServerTexts | null | undefined> {
  const url = appendEncoded(GET_MY_SQUADS_BY_MATCH_ID, body.match_id);
  const response = await getList<Squad>(url);
  if (!response.ok) return undefined;
  const isSaved = response.data.some(
    ({ squad = [], captain, vice_captain, super_sub_player }) =>
      joinIds(squad.map(({ id }) => id)) === joinIds(body.squad) &&
      sameId(captain, body.captain_id) &&
      sameId(vice_captain, body.vice_captain_id) &&
      super_sub_player?.id?.toString() === body.super_sub_player_id?.toString(),
  );
  return isSaved ? {} : null;
}

/**
 * Sends a change that the servers make only once. Sends it again if there is no response and `find`
 * finds nothing. `mayHaveArrived` is true if an earlier attempt got no response.
 */
async function sendTwiceAtMost<T, Refusal>(
  send: () => Promise<ApiResponse<T, Refusal>>,
  find: Find<T & Refusal>,
  mayHaveArrived = false,
): Promise<ApiResponse<T, Refusal>> {
  let isRepeated = mayHaveArrived;
  const retry = async (): Promise<ApiResponse<T, Refusal>> => {
    const result = await find();
    if (result !== null) return result ? toResponse(result) : NOTHING_DONE;
    isRepeated = true;
    return send();
  };
  const response = await retryWhenSilent(send(), retry);
  // The server may refuse one attempt because of the other.
  const result = isRepeated && isRefusal(response) && (await find());
  return result ? toResponse(result) : response;
}

const pendingSaves = new Map<string, Promise<ApiResponse<ServerTexts>>>();

/** Squads whose save got no response. The server may still process it. */
const unansweredSaves = new Set<string>();

/**
 * Saves a squad. If the response gets lost, the list of squads shows the result. If the same squad
 * is saved again in the meantime, both calls get the same response: the server would refuse the
 * second.
 */
function saveSquad(
  send: typeof post<ServerTexts>,
  body: SquadSaveBody,
): Promise<ApiResponse<ServerTexts>> {
  const key = JSON.stringify(body);
  const first = pendingSaves.get(key);
  if (first) return first;
  const find = () => findSquad(body);
  const request = async () => {
    const mayHaveArrived = unansweredSaves.delete(key);
    const sent = sendTwiceAtMost<ServerTexts, ServerTexts>(
      () => send(SQUADS, body),
      find,
      mayHaveArrived,
    );
    // Without a response, the failure is not shown as a refusal, even if the squad is not in the
    // list.
    const result = await recover(sent, async () => (await find()) ?? undefined, NOT_SAVED);
    if (result.failed && !isRefusal(result)) unansweredSaves.add(key);
    return result;
  };
  const response = request().finally(() => pendingSaves.delete(key));
  pendingSaves.set(key, response);
  return response;
}

export const createSquad = (
  body: SquadSaveBody,
  matchId: Id,
  onDone: (status: number) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await saveSquad(post, body);
    if (!response.ok) {
      if (response.status !== undefined) onDone(response.status);
      callAllEvents('create_squad_failed', false, { reason: getFailureReason(response) });
      dispatch(failureToast('SQUAD CREATION FAILED', SAME_SQUAD, response.data));
      return;
    }
    logRegistration('squad_created', { match_id: body.match_id, event_id: body.event_id });
    squadStaleGuard.markChanged(matchId);
    dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId });
    void dispatch(mySquadsByMatchId(matchId));
    void dispatch(leaguesByMatchId(matchId));
    const text = 'Go ahead and join a league.';
    dispatch(successToast('Squad Created Successfully', text, response.data));
    onDone(200);
  });

export const editSquad = (
  body: SquadSaveBody,
  navigation: Navigator,
  matchId: Id,
  matchStatus: string | undefined,
  onDone: (status: number) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await saveSquad(put, body);
    if (response.status !== undefined) onDone(response.status);
    if (!response.ok) {
      callAllEvents('edit_squad_failed', false, { matchId, description: 'Squad Updation Failed' });
      dispatch(failureToast('SQUAD CREATION FAILED', SAME_SQUAD, response.data));
      return;
    }
    callAllEvents('edit_squad_success', false, { matchId });
    void dispatch(mySquadsByMatchId(matchId));
    if (matchStatus === 'upcoming') navigation.navigate('Leagues', { tabPhase: 'mysquads' });
    else navigation.navigate('LeagueDetails');
    const text = 'Go Ahead and join a league';
    dispatch(successToast('SQUAD SUCCESSFULLY UPDATED', text, response.data));
  });

const findLeagueOfEntry = ({ leaguesReducer }: RootState, entryId?: Id): League | undefined =>
  Object.values(leaguesReducer.joinedLeaguesByMatchId)
    .flatMap((leagues = []) => leagues)
    .find(({ leaderboard = [] }) =>
      leaderboard.some(({ league_user_team_id: id }) => sameId(id, entryId)),
    );

/** Without `entryId`, the server decides which entry is changed. */
export const switchSquad = (
  entryId: Id | undefined,
  newSquadId: Id | undefined,
  oldSquadId: Id | undefined,
  navigation: Navigator,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const body = { league_team_id: entryId, squad_id: newSquadId, from_id: oldSquadId };
    const leagueId = findLeagueOfEntry(getState(), entryId)?.id;
    const find = async () =>
      leagueId && newSquadId ? findJoinedLeague(leagueId, [newSquadId]) : undefined;
    const url = `${CRICKET_BASE_URL}${SWITCH_SQUADS}`;
    const response = await recover<ServerTexts, ServerTexts>(
      sendTwiceAtMost(() => put(url, body), find),
      find,
      { message: 'Your squad may have changed already. Check the league first.' },
    );
    if (!response.ok) {
      const text = 'Unable to switch squad. Please try again.';
      dispatch(failureToast('Squad Switching Failed', text, response.data));
      return;
    }
    callAllEvents('switch_team', false, {
      squad_id_1: oldSquadId,
      squad_id_2: entryId,
      league_id: entryId,
    });
    navigation.navigate('LeagueDetails');
    const text = 'GO to MY JOINED SQUADS for more information';
    dispatch(successToast('SQUAD SWITCHED SUCCESSFULLY', text, response.data));
  });
