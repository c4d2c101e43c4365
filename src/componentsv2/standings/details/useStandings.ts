import { useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { toNumber } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { store, type RootState } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useLoad } from '../../../ui/hooks/useLoad';

/** Squads per request. Some servers send fewer. */
const PAGE_SIZE = 50;
/**
 * Each reload starts `ROWS_ABOVE` rows above the first visible one. When only `RELOAD_MARGIN` of
 * them are left above it, the next ones are reloaded.
 */
const ROWS_ABOVE = 15;
const RELOAD_MARGIN = 5;

export type Sorting = 'rank' | 'time_joined';

export interface LeagueKey {
  matchId: Id;
  leagueId: Id;
  /** True for the match's mega league, whose standings load in a single request. */
  isMega?: boolean;
}

/** Selects the league from the Redux store. */
export function joinedLeague(
  { leaguesReducer }: RootState,
  { matchId, leagueId, isMega }: LeagueKey,
): JoinedLeague | undefined {
  if (isMega) return leaguesReducer.megaLeagueComparison[matchId]?.mega_league;
  return leaguesReducer.joinedLeaguesByMatchId[matchId]?.find(({ id }) => sameId(id, leagueId));
}

interface Options {
  league: LeagueKey;
  /** Changes with the points and prizes. Undefined until the Redux store contains the league. */
  version?: string;
  matchStatus?: MatchStatus;
  sort: Sorting;
  getFirstVisibleIndex: () => number;
  actions: Actions;
}

/**
 * Loads the standings when the screen gets focus and when the points change: the visible rows
 * first, others when the user scrolls to them. Requests run one after the other, so that pages
 * cannot mix.
 */
export function useStandings(options: Options) {
  const { league, version, matchStatus, sort, getFirstVisibleIndex, actions } = options;
  const { matchId, leagueId, isMega } = league;
  const [isComplete, setComplete] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const lastRequest = useRef<Promise<unknown>>(Promise.resolve());
  const loadedSort = useRef(sort);
  /** Rows above this index have outdated points. */
  const freshFromIndex = useRef(0);
  const [areOldRowsVisible, setOldRowsVisible] = useState(false);

  const runInOrder = <Result>(request: () => Promise<Result>): Promise<Result> => {
    const response = lastRequest.current.then(request);
    lastRequest.current = response.catch(() => {});
    return response;
  };
  const countLoadedRows = () => joinedLeague(store.getState(), league)?.leaderboard?.length;
  const areAllLoaded = () =>
    Number(countLoadedRows()) >= toNumber(joinedLeague(store.getState(), league)?.total_count);
  /** If the number of squads is unknown, only an empty page marks the end. */
  const updateIsComplete = (offset: number) =>
    setComplete((countLoadedRows() ?? 0) <= offset || areAllLoaded());

  /** Returns true if loaded. */
  const reload = () =>
    runInOrder(async (): Promise<boolean> => {
      if (isMega) {
        const isLoaded = await actions.getMegaLeagueLeaderBoard(matchId, leagueId);
        setComplete(true);
        return isLoaded && countLoadedRows() !== undefined;
      }
      // Must run before the response is rendered, since the list reports its end only once.
      setComplete(false);
      const shown = loadedSort.current === sort ? (countLoadedRows() ?? 0) : 0;
      const offset = Math.max((shown && getFirstVisibleIndex()) - ROWS_ABOVE, 0);
      const page = [matchId, leagueId, offset, PAGE_SIZE, false, sort] as const;
      const received = await actions.squadsByLeagueId(...page);
      if (received !== undefined) {
        loadedSort.current = sort;
        freshFromIndex.current = offset;
        updateIsComplete(offset);
      }
      return received !== undefined && countLoadedRows() !== undefined;
    });
  useEnsureLoaded(!isLoadingMore, () =>
    runInOrder(async () => {
      const offset = countLoadedRows();
      if (!offset) return;
      if (areAllLoaded()) return setLoadingMore(false);
      const page = [matchId, leagueId, offset, PAGE_SIZE, false, loadedSort.current] as const;
      if ((await actions.addToSquadsByLeagueId(...page)) === undefined) return;
      updateIsComplete(offset);
      setLoadingMore(false);
    }),
  );
  const loadMore = () => {
    if (!isComplete && !isMega && countLoadedRows()) setLoadingMore(true);
  };

  const hasOldRowsInView = () =>
    freshFromIndex.current > 0 && getFirstVisibleIndex() - RELOAD_MARGIN < freshFromIndex.current;
  const onScroll = () => {
    if (hasOldRowsInView()) setOldRowsVisible(true);
  };
  useEnsureLoaded(!areOldRowsVisible, async () => {
    // The user may have scrolled on since the request.
    while (await reload()) if (!hasOldRowsInView()) return setOldRowsVisible(false);
  });

  useLoad(reload, { enabled: !!version, deps: [version, matchStatus, sort] });

  return { isComplete, isLoadingMore, reload, loadMore, onScroll };
}
