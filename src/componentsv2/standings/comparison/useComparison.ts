import { useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { loadPointStatistics } from '../../../api/loadPointStatistics';
import { disambiguateNames } from '../../../core/matches/players';
import { type Id, sameId } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { ComparedSquad, Player } from '../../../core/records/squad';
import { type RootState, store } from '../../../core/store';
import { useLoad } from '../../../ui/hooks/useLoad';
import { joinedLeague } from '../details/useStandings';

export interface ComparisonKey {
  matchId: Id;
  leagueId: Id;
  /** The rival's row of the standings. */
  rivalInfo?: LeagueEntry;
  /** Compares with all squads of the user for the match, even if they are not in the league. */
  isMegaLeagueComparison?: boolean;
  actions: Actions;
}

export interface Comparison {
  matchId: Id;
  players: ReadonlyMap<string, Player>;
  /** Undefined until loaded. */
  rival?: ComparedSquad;
  own: readonly ComparedSquad[];
  reload: () => Promise<unknown>;
}

interface LoadedComparison {
  leagueId: Id;
  rival: ComparedSquad;
  entered: readonly ComparedSquad[];
}

const noSquads: readonly ComparedSquad[] = [];

/** Loads the squads of a rival and the user, and reloads them when the league's points change. */
export function useComparison(key: ComparisonKey): Comparison {
  const { matchId, leagueId, rivalInfo, isMegaLeagueComparison: isMega, actions } = key;
  const { players: list, squads } =
    useSelector(({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]) ?? {};
  const version = useSelector(
    (state: RootState) => joinedLeague(state, { matchId, leagueId, isMega })?.points_last_updated,
  );
  // The last points may arrive only with the end of the match.
  const matchStatus = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.matchStatus,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [response, setResponse] = useState<LoadedComparison>();
  const rivalId = rivalInfo?.id;

  const request = async (): Promise<boolean> => {
    const rivalUserId = rivalInfo?.user_id;
    if (rivalId === undefined || rivalUserId === undefined || !userId) return false;
    const [isComparisonLoaded, arePlayersLoaded] = await Promise.all([
      actions.getTeamComparison(leagueId, rivalId, userId, rivalUserId, rivalInfo),
      actions.playersByMatchId(matchId),
    ]);
    return isComparisonLoaded && arePlayersLoaded;
  };
  /** Copies the response, since the Redux store removes it if a later request fails. */
  const keepResponse = (): boolean => {
    const { rivalSquad: rival, userSquad } = store.getState().leaguesReducer;
    if (!rival || !sameId(rival.id, rivalId)) return false;
    setResponse({ leagueId, rival, entered: userSquad ?? noSquads });
    return true;
  };
  const requestCount = useRef(0);
  const reload = async (): Promise<boolean> => {
    requestCount.current += 1;
    const requestNumber = requestCount.current;
    const isLoaded = await request();
    // Ignores responses to earlier requests.
    return requestNumber !== requestCount.current || (keepResponse() && isLoaded);
  };
  const loadAll = () => {
    const match = store.getState().leaguesReducer.matchData[matchId];
    if (match) void loadPointStatistics(actions, matchId, match);
    return reload();
  };
  useLoad(loadAll, { deps: [matchId, leagueId, rivalId, version, matchStatus] });

  const players = useMemo(
    () =>
      new Map<string, Player>(
        disambiguateNames(list ?? []).map((player) => [String(player.id), player]),
      ),
    [list],
  );
  const isCurrent =
    response && sameId(response.leagueId, leagueId) && sameId(response.rival.id, rivalId);
  const { rival, entered = noSquads } = isCurrent ? response : {};
  return { matchId, players, rival, own: (isMega ? squads : entered) ?? noSquads, reload };
}
