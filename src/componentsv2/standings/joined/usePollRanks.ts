import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { isScorePolled } from '../../../api/polledScores';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { MatchDetails } from '../../../core/records/score';
import { type RootState, store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { isInReview } from '../details/standings';

/** In ms. The score has the same interval. */
const POLL_INTERVAL = 10_000;
/** While little changes, only every third poll sends a request. */
const MAX_SKIPPED_POLLS = 2;
/** In ms. Most matches begin within this time after their start time. The others are delayed. */
const USUAL_DELAY = 10 * 60_000;

const isFinal = (match?: MatchData): boolean =>
  match?.matchStatus === 'cancelled' || (match?.matchStatus === 'completed' && !isInReview(match));

/** Returns undefined once the prizes are final, since nothing changes afterwards. */
function usePollSpeed(matchId: Id, isLoaded: boolean): 'fast' | 'slow' | undefined {
  // Selects a boolean instead of the match, since each new score would re-render the screen.
  const isChanging = useSelector(({ leaguesReducer }: RootState) => {
    const match = leaguesReducer.matchData[matchId];
    const joinedMatch = leaguesReducer.joinedMatchData[matchId];
    // Other requests may load the end of the match first, but without refunds and prizes.
    const isOutdated = !!joinedMatch && isFinal(match) && !isFinal(joinedMatch);
    return match?.matchStatus === 'ongoing' || isInReview(match) || isOutdated;
  });
  const date = useSelector(({ leaguesReducer }: RootState) => {
    const { matchStatus, matchDate = '' } = leaguesReducer.matchData[matchId] ?? {};
    return matchStatus === 'upcoming' ? matchDate : undefined;
  });
  const start = Date.parse(date ?? '');
  const now = useServerNow([start, start + USUAL_DELAY]);
  if (!isLoaded || isChanging) return 'fast';
  if (date === undefined) return undefined;
  // Before the start, slots fill up, and few matches are cancelled or start early.
  return now >= start && now < start + USUAL_DELAY ? 'fast' : 'slow';
}

/**
 * While the screen is focused, polls the user's leagues of a match: their state, ranks and prizes.
 * If the score is polled as well, ranks are requested when it changes.
 */
export function usePollRanks(
  matchId: Id,
  /** True if the screen has loaded what it shows. */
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
  // Does not depend on `speed`: at the start of a match, all phones would restart their interval
  // and send requests at the same time.
  const isStopped = !speed;
  useEffect(() => {
    if (!isFocused || !isConnected || isStopped) return;
    reset();
    return retryWithBackoff(poll, { every: POLL_INTERVAL, delayFirst: true });
  }, [isFocused, isConnected, isStopped, matchId]);
}
