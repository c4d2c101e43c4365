import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { isScorePolled } from '../../../api/polledScores';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { MatchDetails } from '../../../core/records/score';
import { retryWithBackoff } from '../../../core/retryWithBackoff';
import { type RootState, store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/useIsConnected';
import { useServerNow } from '../../../ui/useServerNow';
import { isInReview } from '../details/standings';

/** As often as the score. */
const PAUSE = 10_000;
/** Where little happens, only every third time. */
const QUIET_TURNS = 2;

const isSettled = (match?: MatchData): boolean =>
  match?.matchStatus === 'cancelled' || (match?.matchStatus === 'completed' && !isInReview(match));

/** How much there may be new about a match: nothing once its prizes are given. */
function useNews(matchId: Id, isKnown: boolean): 'much' | 'little' | undefined {
  // Not the whole record: every score would draw the screen anew.
  const isMoving = useSelector(({ leaguesReducer }: RootState) => {
    const match = leaguesReducer.matchData[matchId];
    const known = leaguesReducer.joinedMatchData[matchId];
    // Others may learn first that the match is over, and say nothing of its refunds and prizes.
    const isBehind = !!known && isSettled(match) && !isSettled(known);
    return match?.matchStatus === 'ongoing' || isInReview(match) || isBehind;
  });
  const date = useSelector(({ leaguesReducer }: RootState) => {
    const { matchStatus, matchDate = '' } = leaguesReducer.matchData[matchId] ?? {};
    return matchStatus === 'upcoming' ? matchDate : undefined;
  });
  const start = Date.parse(date ?? '');
  const now = useServerNow([start]);
  if (!isKnown || isMoving) return 'much';
  if (date === undefined) return undefined;
  // Until the start, leagues fill up, and now and then a match is called off or starts early.
  return now >= start ? 'much' : 'little';
}

/**
 * While the screen is in view, the user's leagues of a match follow it: its state, ranks and prizes. Ranks
 * move with the score, where somebody follows that.
 */
export function usePollRanks(
  matchId: Id,
  /** What the screen shows is there. */
  isKnown: boolean,
  { joinedLeaguesByMatchId }: Pick<Actions, 'joinedLeaguesByMatchId'>,
): void {
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const news = useNews(matchId, isKnown);
  const last = useRef<{ score?: MatchDetails; quietTurns: number }>({ quietTurns: 0 });
  const readScore = () => store.getState().leaguesReducer.matchData[matchId]?.matchDetails;
  const begin = useEffectEvent(() => {
    last.current = { score: readScore(), quietTurns: 0 };
  });
  const follow = useEffectEvent(async (): Promise<boolean> => {
    const { score, quietTurns } = last.current;
    const isQuiet = news === 'little' || (score === readScore() && isScorePolled(matchId));
    if (isQuiet && quietTurns < QUIET_TURNS) {
      last.current.quietTurns += 1;
      return true;
    }
    begin();
    return joinedLeaguesByMatchId(matchId);
  });
  // The same rhythm before and after the start, which all phones reach together.
  const isOver = !news;
  useEffect(() => {
    if (!isFocused || !isConnected || isOver) return;
    begin();
    return retryWithBackoff(follow, { every: PAUSE, delayFirst: true });
  }, [isFocused, isConnected, isOver, matchId]);
}
