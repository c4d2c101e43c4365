import * as t from '../../core/actionTypes';
import { sameId, type Id } from '../../core/records/id';
import type { League } from '../../core/records/league';
import type { Thunk } from '../../core/store';
import { pauseUntilConnected } from '../http/pause';
import { thunk } from '../http/request';
import { joinedLeaguesByMatchId } from '../leagues';
import { getLiveMatches, getUpcomingMatches } from '../matches';

/** In ms, before each check. The servers need a moment to list a new league. */
const CHECK_DELAYS = [300, 2000, 5000, 10_000, 20_000];

/**
 * Loads the user's leagues of a match until the list contains the one that they have just joined.
 * Until then, an empty list means "not loaded", so that no user reads "no leagues" after paying.
 */
export const loadUntilLeagueListed = (
  matchId: Id,
  { id: leagueId }: League,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    dispatch({ type: t.AWAIT_JOINED_LEAGUE, matchId, isAwaited: true });
    for (const delay of CHECK_DELAYS) {
      await pauseUntilConnected(delay);
      await dispatch(joinedLeaguesByMatchId(matchId));
      const leagues = getState().leaguesReducer.joinedLeaguesByMatchId[matchId];
      if (leagues?.some(({ id }) => sameId(id, leagueId))) break;
    }
    dispatch({ type: t.AWAIT_JOINED_LEAGUE, matchId, isAwaited: false });
    // Home shows the match as joined.
    void dispatch(getLiveMatches());
    void dispatch(getUpcomingMatches());
  });
