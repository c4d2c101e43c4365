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
const POLL_INTERVAL = 10_000;
/** Where little happens, only every third time. */
const MAX_SKIPPED_POLLS = 2;

const isFinal = (match?: MatchData): boolean =>
  match?.matchStatus === 'cancelled' || (match?.matchStatus === 'completed' && !isInReview(match));

/** How much there may be new about a match: nothing once its prizes are given. */
function usePollSpeed(matchId: Id, isLoaded: boolean): 'fast' | 'slow' | undefined {
  // Not the whole record: every score would draw the screen anew.
  const isChanging = useSelector(({ leaguesReducer }: RootState) => {
    const match = leaguesReducer.matchData[matchId];
    const joinedMatch = leaguesReducer.joinedMatchData[matchId];
    // Others may learn first that the match is over, and say nothing of its refunds and prizes.
    const isOutdated = !!joinedMatch && isFinal(match) && !isFinal(joinedMatch);
    return match?.matchStatus === 'ongoing' || isInReview(match) || isOutdated;
  });
  const date = useSelector(({ leaguesReducer }: RootState) => {
    const { matchStatus, matchDate = '' } = leaguesReducer.matchData[matchId] ?? {};
    return matchStatus === 'upcoming' ? matchDate : undefined;
  });
  const start = Date.parse(date ?? '');
  const now = useServerNow([start]);
  if (!isLoaded || isChanging) return 'fast';
  if (date === undefined) return undefined;
  // Until the start, leagues fill up, and now and then a match is called off or starts early.
  return now >= start ? 'fast' : 'slow';
}

/**
 * While the screen is in view, the user's leagues of a match follow it: its state, ranks and prizes. Ranks
 * move with the score, where somebody follows that.
 */
export function usePollRanks(
  matchId: Id,
  /** What the screen shows is there. */
  isLoaded: boolean,
  { joinedLeaguesByMatchId }: Pick<Actions, 'joinedLeaguesByMatchId'>,
): void {
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const speed = usePollSpeed(matchId, isLoaded);
  const lastPoll = useRef<{ score?: MatchDetails; skippedPolls: number }>({ skippedPolls: 0 });
  const readScore = () => store.getState().leaguesReducer.matchData[matchId]?.matchDetails;
  const reset = useEffectEvent(() => {
    lastPoll.current = { score: readScore(), skippedPolls: 0 };
  });
  const poll = useEffectEvent(async (): Promise<boolean> => {
    const { score, skippedPolls } = lastPoll.current;
    const isQuiet = speed === 'slow' || (score === readScore() && isScorePolled(matchId));
    if (isQuiet && skippedPolls < MAX_SKIPPED_POLLS) {
      lastPoll.current.skippedPolls += 1;
      return true;
    }
    reset();
    return joinedLeaguesByMatchId(matchId);
  });
  // The same rhythm before and after the start, which all phones reach together.
  const isStopped = !speed;
  useEffect(() => {
    if (!isFocused || !isConnected || isStopped) return;
    reset();
    return retryWithBackoff(poll, { every: POLL_INTERVAL, delayFirst: true });
  }, [isFocused, isConnected, isStopped, matchId]);
}
