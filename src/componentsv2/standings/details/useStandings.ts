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
const PAGE = 50;
/** So many above those in view are loaded with them, and the next ones when only a few of these are left. */
const ABOVE = 15;
const FEW = 5;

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

interface Following {
  league: LeagueKey;
  /** Another one when there are other points or prizes. None while the store has no such league. */
  version?: string;
  matchStatus?: MatchStatus;
  sort: Sorting;
  /** The place of the first squad in view. */
  firstInView: () => number;
  actions: Actions;
}

/**
 * Loads the standings whenever the screen comes into view and whenever the points have changed: the squads in
 * view, and all others when they are seen. One request goes after the other, so that pages cannot mix.
 */
export function useStandings(following: Following) {
  const { league, version, matchStatus, sort, firstInView, actions } = following;
  const { matchId, leagueId, isMega } = league;
  const [isComplete, setComplete] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const turn = useRef<Promise<unknown>>(Promise.resolve());
  const shownSort = useRef(sort);
  /** Squads above this place are as they were before. */
  const freshFrom = useRef(0);
  const [isOldInView, setOldInView] = useState(false);

  const inTurn = <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
    const response = turn.current.then(ask);
    turn.current = response.catch(() => {});
    return response;
  };
  const loadedRows = () => joinedLeague(store.getState(), league)?.leaderboard?.length;
  const areAllThere = () =>
    Number(loadedRows()) >= toNumber(joinedLeague(store.getState(), league)?.total_count);
  /** Without a count of all squads, only a page that brings none is the last. */
  const endAfter = (offset: number) => setComplete((loadedRows() ?? 0) <= offset || areAllThere());

  /** Answers whether they have come. */
  const reload = () =>
    inTurn(async (): Promise<boolean> => {
      if (isMega) {
        const hasCome = await actions.getMegaLeagueLeaderBoard(matchId, leagueId);
        setComplete(true);
        return hasCome && loadedRows() !== undefined;
      }
      // Before the answer is drawn: the list says only once that it is near its end.
      setComplete(false);
      const shown = shownSort.current === sort ? (loadedRows() ?? 0) : 0;
      const offset = Math.max((shown && firstInView()) - ABOVE, 0);
      const page = [matchId, leagueId, offset, PAGE, false, sort] as const;
      const received = await actions.squadsByLeagueId(...page);
      if (received !== undefined) {
        shownSort.current = sort;
        freshFrom.current = offset;
        endAfter(offset);
      }
      return received !== undefined && loadedRows() !== undefined;
    });
  useEnsureLoaded(!isLoadingMore, () =>
    inTurn(async () => {
      const offset = loadedRows();
      if (!offset) return;
      if (areAllThere()) return setLoadingMore(false);
      const page = [matchId, leagueId, offset, PAGE, false, shownSort.current] as const;
      if ((await actions.addToSquadsByLeagueId(...page)) === undefined) return;
      endAfter(offset);
      setLoadingMore(false);
    }),
  );
  const loadMore = () => {
    if (!isComplete && !isMega && loadedRows()) setLoadingMore(true);
  };

  const looksAtOld = () => freshFrom.current > 0 && firstInView() - FEW < freshFrom.current;
  const follow = () => {
    if (looksAtOld()) setOldInView(true);
  };
  useEnsureLoaded(!isOldInView, async () => {
    // He may have read on meanwhile.
    while (await reload()) if (!looksAtOld()) return setOldInView(false);
  });

  useLoad(reload, { enabled: !!version, deps: [version, matchStatus, sort] });

  return { isComplete, isLoadingMore, reload, loadMore, onScroll: follow };
}
