import * as t from '../../core/actionTypes';
import { callAllEvents } from '../../core/analytics';
import { sameId, type Id } from '../../core/records/id';
import type { League } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import type { Dispatch } from '../../core/store';
import type { Navigation } from '../../shell/NavigationService';
import type { ServerTexts } from '../http/request';
import { leagueStaleGuard } from '../http/staleGuard';
import { leaguesByMatchId } from '../leagues';
import { successToast } from '../toast';
import { type JoinResponse, updateWalletAfterJoin } from './joinResponse';

const reloadLeaguesIfFull = (dispatch: Dispatch, league: League): void => {
  if (league.match_id !== undefined && sameId(league.max_limit, league.total_count)) {
    void dispatch(leaguesByMatchId(league.match_id, league.league_type));
  }
};

export const SEE_MY_LEAGUES = 'Go to MY LEAGUES to see more information';

/** Shows a toast, and updates the league and the wallet. */
export function showJoinedLeague(dispatch: Dispatch, league: JoinResponse): void {
  reloadLeaguesIfFull(dispatch, league);
  if (league.wallet_total_amount !== undefined) dispatch(updateWalletAfterJoin(league));
  leagueStaleGuard.markChanged(league.id);
  dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: league, unableToFetch: false });
  dispatch(successToast('League Joined Successfully', SEE_MY_LEAGUES, league));
}

/** Shows a toast, and opens the invitations to the new league. */
export function showCreatedLeague(
  dispatch: Dispatch,
  league: League & ServerTexts,
  { match_id, squad_id }: { match_id: Id; squad_id?: Id },
  navigation: Pick<Navigation, 'navigate'>,
  matchStatus?: MatchStatus,
): void {
  callAllEvents('create_league_success', false, {
    league_id: league.id,
    league_name: league.name,
    match_id,
    squad_id,
    is_unlimited: league.winning_amount === 'unlimited',
  });
  dispatch({ type: t.HIDE_CREATE_LEAGUE_MODAL });
  dispatch(successToast('League Creation Success', SEE_MY_LEAGUES, league));
  navigation.navigate('LeagueInvite', {
    matchStatus,
    fromPrivateLeague: true,
    leagueDetails: league,
  });
  dispatch({ type: t.CREATE_LEAGUE, createdLeague: league });
}
