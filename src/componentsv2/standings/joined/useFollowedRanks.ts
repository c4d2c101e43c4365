import { useEffect } from 'react';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import { useScreenFocus } from '../../../shell/NavigationService';

/** As often as the score. */
const PAUSE = 10_000;

/** While a match goes on and the screen is in view, the user's ranks and prizes move by themselves. */
export function useFollowedRanks(
  matchId: Id,
  isOn: boolean,
  { joinedLeaguesByMatchId }: Pick<Actions, 'joinedLeaguesByMatchId'>,
): void {
  const isFollowed = useScreenFocus() && isOn;
  useEffect(() => {
    if (!isFollowed) return;
    let next: ReturnType<typeof setTimeout>;
    let isOver = false;
    // The next request waits for the answer, so that none can overtake another.
    const wait = () => {
      if (!isOver) next = setTimeout(() => void joinedLeaguesByMatchId(matchId).then(wait), PAUSE);
    };
    wait();
    return () => {
      isOver = true;
      clearTimeout(next);
    };
  }, [isFollowed, joinedLeaguesByMatchId, matchId]);
}
