import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import { retryWithBackoff } from '../../../../core/async/retryWithBackoff';
import { hasBegun, isOver } from '../../../../core/matches/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import type { MatchDetails } from '../../../../core/records/score';
import { store, type RootState } from '../../../../core/store';
import { isInOpenTab } from '../../../../shell/navigation/navigator';
import { NavigationContext, useIsFocused } from '../../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/hooks/useIsConnected';
import { areLineupsMissing, useLoadLineups } from '../../../../ui/hooks/useLoadLineups';
import { usePollMatchStart } from '../../../../ui/hooks/usePollMatchStart';

interface LoadMatchOptions {
  matchId: Id;
  sportId: Id;
  /** Undefined until the match is loaded. */
  matchStatus?: MatchStatus;
  matchDate?: string;
  /** True while the Join tab is open, which loads the leagues itself. */
  hasJoinTab: boolean;
  actions: Actions;
}

const SCORE_INTERVAL = 10_000;
const MATCH_INTERVAL = 60_000;

/** Values of `matchDetails.status` after the end of a match. */
const finalScoreStatuses = new Set(['Completed', 'Cancelled']);

/**
 * Loads a match and what its status requires, and polls for changes until it ends. Returns true
 * once an upcoming match has been loaded.
 */
export function useLoadAndFollowMatch(options: LoadMatchOptions): boolean {
  const { matchId, matchStatus, matchDate, actions } = options;
  const [initialStatus, setInitialStatus] = useState(matchStatus);
  if (!initialStatus && matchStatus) setInitialStatus(matchStatus);

  const isUpToDate = useLoadMatch(options, initialStatus);
  useLoadOffersAndStatistics(options, initialStatus);
  useLoadFinalScore(options, initialStatus);
  useLoadLineups(matchId, actions);
  useLoadRefunds(options, initialStatus);
  usePollMatch(options);
  usePollMatchStart(matchId, matchStatus, matchDate, actions);
  usePollScore(options);
  return isUpToDate;
}

/** Returns true once an upcoming match has been loaded. */
function useLoadMatch(options: LoadMatchOptions, initialStatus?: MatchStatus): boolean {
  const { matchId, hasJoinTab, actions } = options;
  const [isUpToDate, setUpToDate] = useState(false);

  const loadUpcomingMatch = useEffectEvent(async (): Promise<boolean> => {
    if (initialStatus && initialStatus !== 'upcoming') return true;
    const load = hasJoinTab ? actions.matchByMatchId : actions.leaguesByMatchId;
    const isLoaded = await load(matchId);
    if (isLoaded) setUpToDate(true);
    return isLoaded;
  });
  useEffect(() => retryWithBackoff(loadUpcomingMatch), []);

  // Opened by a link, the screen is empty until the match is loaded. Without `sportId`, the store
  // only has its score.
  const hasMatch = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.matchData[matchId]?.sportId,
  );
  useEnsureLoaded(hasMatch, () => actions.matchByMatchId(matchId), true);
  return isUpToDate;
}

function useLoadOffersAndStatistics(options: LoadMatchOptions, initialStatus?: MatchStatus): void {
  const { matchId, actions } = options;
  const canLoad = useIsConnected() && initialStatus === 'upcoming';
  const load = useEffectEvent(() => {
    void actions.getPromocodeForLeagues();
    void actions.getPlayerStats(matchId);
  });
  useEffect(() => {
    if (canLoad) load();
  }, [canLoad]);
}

function useLoadFinalScore(options: LoadMatchOptions, initialStatus?: MatchStatus): void {
  const { matchId, sportId, actions } = options;
  const canLoad = useIsConnected() && isOver(initialStatus);
  useEffect(() => {
    if (canLoad) return retryWithBackoff(() => actions.getLiveScore(matchId, sportId));
  }, [canLoad, actions, matchId, sportId]);
}

/** The server refunds the leagues of a cancelled match, so the joined leagues have changed. */
function useLoadRefunds(options: LoadMatchOptions, initialStatus?: MatchStatus): void {
  const { matchId, matchStatus, actions } = options;
  const isCalledOff = matchStatus === 'cancelled' && initialStatus !== 'cancelled';
  useEffect(() => {
    if (isCalledOff) void actions.joinedLeaguesByMatchId(matchId);
  }, [isCalledOff, actions, matchId]);
}

/** Before the first score, the details contain the toss at most. */
const hasScore = ({ innings1, team1_goals, team1_scores }: MatchDetails = {}): boolean =>
  (innings1 ?? team1_goals ?? team1_scores) !== undefined;

/**
 * An upcoming match can be postponed or cancelled, and its lineups can change. A live match can be
 * upcoming again until it has a score, such as in the rain.
 */
function usePollMatch({ matchId, matchStatus, actions }: LoadMatchOptions): void {
  const isConnected = useIsConnected();
  const canBePostponed = matchStatus === 'upcoming' || matchStatus === 'ongoing';
  useEffect(() => {
    if (!canBePostponed || !isConnected) return;
    const loadChanges = async () => {
      const { matchStatus: status, matchDetails } =
        store.getState().leaguesReducer.matchData[matchId] ?? {};
      // While this screen is covered, it doesn't re-render, so the effect outlasts the match.
      if (isOver(status) || (status === 'ongoing' && hasScore(matchDetails))) return true;
      const isLoaded = await actions.matchByMatchId(matchId);
      const state = store.getState();
      if (hasBegun(state.leaguesReducer.matchData[matchId]?.matchStatus)) return isLoaded;
      const { players } = state.leaguesReducer.squadsByMatchId[matchId] ?? {};
      // They can change or be withdrawn. `useLoadLineups` loads them the first time.
      const hasLineups =
        !areLineupsMissing(state, matchId) && players?.some((player) => player.is_playing);
      return (!hasLineups || (await actions.playersByMatchId(matchId))) && isLoaded;
    };
    return retryWithBackoff(loadChanges, { every: MATCH_INTERVAL, delayFirst: true });
  }, [canBePostponed, isConnected, actions, matchId]);
}

/** Polls while the app's tab with the match is open, also if other screens cover this one. */
function usePollScore({ matchId, sportId, matchStatus, actions }: LoadMatchOptions): void {
  const navigation = useContext(NavigationContext);
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const hasSkippedScore = useRef(false);

  const loadScore = useEffectEvent(async (): Promise<boolean> => {
    hasSkippedScore.current = !!navigation && !isInOpenTab(navigation.state.key);
    if (hasSkippedScore.current) return true;
    const getMatch = () => store.getState().leaguesReducer.matchData[matchId];
    // While this screen is covered, it doesn't re-render, so `matchStatus` may be outdated.
    if ((getMatch()?.matchStatus ?? matchStatus) !== 'ongoing') return true;
    const isLoaded = await actions.getLiveScore(matchId, sportId);
    if (finalScoreStatuses.has(getMatch()?.matchDetails?.status ?? ''))
      void actions.matchByMatchId(matchId);
    return isLoaded;
  });
  const hasEnded = isOver(matchStatus);
  useEffect(() => {
    if (hasEnded || !isConnected) return;
    // The screen has just loaded the match when it opens, but not when the user returns to the app.
    const delayFirst = !hasSkippedScore.current;
    const stop = retryWithBackoff(loadScore, { every: SCORE_INTERVAL, delayFirst });
    return () => {
      hasSkippedScore.current = true;
      stop();
    };
  }, [hasEnded, isConnected]);

  useEffect(() => {
    if (isFocused && hasSkippedScore.current) void loadScore();
  }, [isFocused]);
}
