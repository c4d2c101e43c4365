import { useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { toNumber } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { store, type RootState } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import { useLoad } from '../../../ui/useLoad';

/** As many squads as servers send at a time. Some send fewer. */
const PAGE_SIZE = 50;
/** So many above those in view are loaded with them, and the next ones when only a few of these are left. */
const ROWS_ABOVE = 15;
const RELOAD_MARGIN = 5;

export type Sorting = 'rank' | 'time_joined';

export interface LeagueKey {
  matchId: Id;
  leagueId: Id;
  /** The match's mega league, whose standings come whole. */
  isMega?: boolean;
}

/** The league as the store has it. */
export function joinedLeague(
  { leaguesReducer }: RootState,
  { matchId, leagueId, isMega }: LeagueKey,
): JoinedLeague | undefined {
  if (isMega) return leaguesReducer.megaLeagueComparison[matchId]?.mega_league;
  return leaguesReducer.joinedLeaguesByMatchId[matchId]?.find(({ id }) => sameId(id, leagueId));
}

interface Options {
  league: LeagueKey;
  /** Another one when there are other points or prizes. None while the store has no such league. */
  version?: string;
  matchStatus?: MatchStatus;
  sort: Sorting;
  /** The place of the first squad in view. */
  getFirstVisibleIndex: () => number;
  actions: Actions;
}

/**
 * Loads the standings whenever the screen comes into view and whenever the points have changed: the squads in
 * view, and all others when they are seen. One request goes after the other, so that pages cannot mix.
 */
export function useStandings(options: Options) {
  const { league, version, matchStatus, sort, getFirstVisibleIndex, actions } = options;
  const { matchId, leagueId, isMega } = league;
  const [isComplete, setComplete] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const lastRequest = useRef<Promise<unknown>>(Promise.resolve());
  const loadedSort = useRef(sort);
  /** Squads above this place are as they were before. */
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
  /** Without a count of all squads, only a page that brings none is the last. */
  const updateIsComplete = (offset: number) =>
    setComplete((countLoadedRows() ?? 0) <= offset || areAllLoaded());

  /** Answers whether they have come. */
  const reload = () =>
    runInOrder(async (): Promise<boolean> => {
      if (isMega) {
        const isLoaded = await actions.getMegaLeagueLeaderBoard(matchId, leagueId);
        setComplete(true);
        return isLoaded && countLoadedRows() !== undefined;
      }
      // Before the answer is drawn: the list says only once that it is near its end.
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
    // He may have read on meanwhile.
    while (await reload()) if (!hasOldRowsInView()) return setOldRowsVisible(false);
  });

  useLoad(reload, { enabled: !!version, deps: [version, matchStatus, sort] });

  return { isComplete, isLoadingMore, reload, loadMore, onScroll };
}
