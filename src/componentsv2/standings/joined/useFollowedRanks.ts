import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { RootState } from '../../../core/store';
import { useScreenFocus } from '../../../shell/NavigationService';
import { useServerNow } from '../../../ui/useServerNow';
import { isInReview } from '../details/standings';

/** As often as the score. */
const PAUSE = 10_000;
/** Until the start, leagues fill up, and now and then a match is called off or starts early. */
const LONG_PAUSE = 30_000;

const isSettled = (match?: MatchData): boolean =>
  match?.matchStatus === 'cancelled' || (match?.matchStatus === 'completed' && !isInReview(match));

/** How often there may be something new about a match; `undefined` once its prizes are given. */
function usePause(matchId: Id, isKnown: boolean): number | undefined {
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
  const serverTimeDiff = useSelector((state: RootState) => state.matchReducer.serverTimeDiff);
  const start = Date.parse(date ?? '');
  const now = useServerNow([start], serverTimeDiff);
  if (!isKnown || isMoving) return PAUSE;
  if (date === undefined) return undefined;
  return now >= start ? PAUSE : LONG_PAUSE;
}

/** While the screen is in view, the user's leagues of a match follow it: its state, ranks and prizes. */
export function useFollowedRanks(
  matchId: Id,
  /** What the screen shows is there. */
  isKnown: boolean,
  { joinedLeaguesByMatchId }: Pick<Actions, 'joinedLeaguesByMatchId'>,
): void {
  const isFocused = useScreenFocus();
  const pause = usePause(matchId, isKnown);
  useEffect(() => {
    if (!isFocused || !pause) return;
    let next: ReturnType<typeof setTimeout>;
    let isOver = false;
    // The next request waits for the answer, so that none can overtake another.
    const wait = () => {
      if (!isOver) next = setTimeout(() => void joinedLeaguesByMatchId(matchId).then(wait), pause);
    };
    wait();
    return () => {
      isOver = true;
      clearTimeout(next);
    };
  }, [isFocused, pause, joinedLeaguesByMatchId, matchId]);
}
