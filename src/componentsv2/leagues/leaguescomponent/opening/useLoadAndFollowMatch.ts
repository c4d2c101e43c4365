import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import { isOver } from '../../../../core/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { retryWithBackoff } from '../../../../core/retryWithBackoff';
import { store, type RootState } from '../../../../core/store';
import { isInOpenTab } from '../../../../shell/navigation/navigator';
import { NavigationContext, useIsFocused } from '../../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../../ui/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/useIsConnected';
import { useLoadLineups } from '../../../../ui/useLoadLineups';
import { usePollMatchStart } from '../../../../ui/usePollMatchStart';

interface LoadMatchOptions {
  matchId: Id;
  sportId: Id;
  /** Missing until the match's record has come. */
  matchStatus?: MatchStatus;
  matchDate?: string;
  /** The Join tab is in view, which loads the leagues by itself. */
  hasJoinTab: boolean;
  actions: Actions;
}

const SCORE_INTERVAL = 10_000;
/** A match to come can be put off or called off at any time. */
const MATCH_INTERVAL = 60_000;

/** What a score says once nobody plays any more. */
const finalScoreStatuses = new Set(['Completed', 'Cancelled']);

/**
 * Loads what there is to a match in its state, and follows it while it is on. Answers whether a match to
 * come has been looked up.
 */
export function useLoadAndFollowMatch(options: LoadMatchOptions): boolean {
  const { matchId, sportId, matchStatus, matchDate, hasJoinTab, actions } = options;
  const isConnected = useIsConnected();
  const [isFresh, setFresh] = useState(false);
  const [initialStatus, setInitialStatus] = useState(matchStatus);
  if (!initialStatus && matchStatus) setInitialStatus(matchStatus);

  const loadUpcomingMatch = useEffectEvent(async (): Promise<boolean> => {
    if (initialStatus && initialStatus !== 'upcoming') return true;
    const load = hasJoinTab ? actions.matchByMatchId : actions.leaguesByMatchId;
    const isLoaded = await load(matchId);
    if (isLoaded) setFresh(true);
    return isLoaded;
  });
  const loadDetails = useEffectEvent(() => {
    if (initialStatus === 'upcoming') {
      void actions.getPromocodeForLeagues();
      void actions.getPlayerStats(matchId);
    }
  });
  useEffect(() => retryWithBackoff(loadUpcomingMatch), []);
  // Opened by a link, the screen shows nothing before it knows the match. A score alone does not name the teams.
  const hasMatch = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.matchData[matchId]?.sportId,
  );
  useEnsureLoaded(hasMatch, () => actions.matchByMatchId(matchId), true);
  useEffect(() => {
    if (isConnected) loadDetails();
  }, [initialStatus, isConnected]);
  const hadEnded = isOver(initialStatus);
  useEffect(() => {
    if (hadEnded && isConnected)
      return retryWithBackoff(() => actions.getLiveScore(matchId, sportId));
  }, [hadEnded, isConnected, actions, matchId, sportId]);

  useLoadLineups(matchId, actions);

  // Its leagues are refunded, which changes what the user sees of them.
  const isCalledOff = matchStatus === 'cancelled' && initialStatus !== 'cancelled';
  useEffect(() => {
    if (isCalledOff) void actions.joinedLeaguesByMatchId(matchId);
  }, [isCalledOff, actions, matchId]);

  const isUpcoming = matchStatus === 'upcoming';
  useEffect(() => {
    if (!isUpcoming || !isConnected) return;
    const loadChanges = async () => {
      const isLoaded = await actions.matchByMatchId(matchId);
      // Somebody may drop out of lineups that are out.
      const areLineupsOut = store.getState().leaguesReducer.matchData[matchId]?.playing_xi_added;
      return (!areLineupsOut || (await actions.playersByMatchId(matchId))) && isLoaded;
    };
    return retryWithBackoff(loadChanges, { every: MATCH_INTERVAL, delayFirst: true });
  }, [isUpcoming, isConnected, actions, matchId]);

  usePollMatchStart(matchId, matchStatus, matchDate, actions);

  const navigation = useContext(NavigationContext);
  const isFocused = useIsFocused();
  const hasSkippedScore = useRef(false);
  const loadScore = useEffectEvent(async (): Promise<boolean> => {
    // Screens above this one go by the score, too. In another tab nobody sees it.
    hasSkippedScore.current = !!navigation && !isInOpenTab(navigation.state.key);
    if (hasSkippedScore.current) return true;
    const getMatch = () => store.getState().leaguesReducer.matchData[matchId];
    // Below other screens this one is not drawn, and sees neither the start nor the end.
    if ((getMatch()?.matchStatus ?? matchStatus) !== 'ongoing') return true;
    const isLoaded = await actions.getLiveScore(matchId, sportId);
    if (finalScoreStatuses.has(getMatch()?.matchDetails?.status ?? ''))
      void actions.matchByMatchId(matchId);
    return isLoaded;
  });
  const hasEnded = isOver(matchStatus);
  useEffect(() => {
    if (hasEnded || !isConnected) return;
    return retryWithBackoff(loadScore, { every: SCORE_INTERVAL, delayFirst: true });
  }, [hasEnded, isConnected]);

  useEffect(() => {
    if (isFocused && hasSkippedScore.current) void loadScore();
  }, [isFocused]);

  return isFresh;
}
