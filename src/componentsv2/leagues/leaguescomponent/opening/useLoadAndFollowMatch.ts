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

interface Loading {
  matchId: Id;
  sportId: Id;
  /** Missing until the match's record has come. */
  matchStatus?: MatchStatus;
  matchDate?: string;
  /** The Join tab is in view, which loads the leagues by itself. */
  hasJoinTab: boolean;
  actions: Actions;
}

const SCORE_PAUSE = 10_000;
/** A match to come can be put off or called off at any time. */
const NEWS_PAUSE = 60_000;

/** What a score says once nobody plays any more. */
const endings = new Set(['Completed', 'Cancelled']);

/**
 * Loads what there is to a match in its state, and follows it while it is on. Answers whether a match to
 * come has been looked up.
 */
export function useLoadAndFollowMatch(loading: Loading): boolean {
  const { matchId, sportId, matchStatus, matchDate, hasJoinTab, actions } = loading;
  const isConnected = useIsConnected();
  const [isFresh, setFresh] = useState(false);
  const [opening, setOpening] = useState(matchStatus);
  if (!opening && matchStatus) setOpening(matchStatus);

  const lookUp = useEffectEvent(async (): Promise<boolean> => {
    if (opening && opening !== 'upcoming') return true;
    const load = hasJoinTab ? actions.matchByMatchId : actions.leaguesByMatchId;
    const hasCome = await load(matchId);
    if (hasCome) setFresh(true);
    return hasCome;
  });
  const complete = useEffectEvent(() => {
    if (opening === 'upcoming') {
      void actions.getPromocodeForLeagues();
      void actions.getPlayerStats(matchId);
    }
  });
  useEffect(() => retryWithBackoff(lookUp), []);
  // Opened by a link, the screen shows nothing before it knows the match. A score alone does not name the teams.
  const isKnown = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.matchData[matchId]?.sportId,
  );
  useEnsureLoaded(isKnown, () => actions.matchByMatchId(matchId), true);
  useEffect(() => {
    if (isConnected) complete();
  }, [opening, isConnected]);
  const wasOver = isOver(opening);
  useEffect(() => {
    if (wasOver && isConnected)
      return retryWithBackoff(() => actions.getLiveScore(matchId, sportId));
  }, [wasOver, isConnected, actions, matchId, sportId]);

  useLoadLineups(matchId, actions);

  // Its leagues are refunded, which changes what the user sees of them.
  const isCalledOff = matchStatus === 'cancelled' && opening !== 'cancelled';
  useEffect(() => {
    if (isCalledOff) void actions.joinedLeaguesByMatchId(matchId);
  }, [isCalledOff, actions, matchId]);

  const isToCome = matchStatus === 'upcoming';
  useEffect(() => {
    if (!isToCome || !isConnected) return;
    const ask = async () => {
      const hasCome = await actions.matchByMatchId(matchId);
      // Somebody may drop out of lineups that are out.
      const areOut = store.getState().leaguesReducer.matchData[matchId]?.playing_xi_added;
      return (!areOut || (await actions.playersByMatchId(matchId))) && hasCome;
    };
    return retryWithBackoff(ask, { every: NEWS_PAUSE, delayFirst: true });
  }, [isToCome, isConnected, actions, matchId]);

  usePollMatchStart(matchId, matchStatus, matchDate, actions);

  const navigation = useContext(NavigationContext);
  const isFocused = useIsFocused();
  const hasMissed = useRef(false);
  const follow = useEffectEvent(async (): Promise<boolean> => {
    // Screens above this one go by the score, too. In another tab nobody sees it.
    hasMissed.current = !!navigation && !isInOpenTab(navigation.state.key);
    if (hasMissed.current) return true;
    const match = () => store.getState().leaguesReducer.matchData[matchId];
    // Below other screens this one is not drawn, and sees neither the start nor the end.
    if ((match()?.matchStatus ?? matchStatus) !== 'ongoing') return true;
    const hasCome = await actions.getLiveScore(matchId, sportId);
    if (endings.has(match()?.matchDetails?.status ?? '')) void actions.matchByMatchId(matchId);
    return hasCome;
  });
  const isPast = isOver(matchStatus);
  useEffect(() => {
    if (isPast || !isConnected) return;
    return retryWithBackoff(follow, { every: SCORE_PAUSE, delayFirst: true });
  }, [isPast, isConnected]);

  useEffect(() => {
    if (isFocused && hasMissed.current) void follow();
  }, [isFocused]);

  return isFresh;
}
