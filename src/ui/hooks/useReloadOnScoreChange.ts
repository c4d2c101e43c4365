import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { Id } from '../../core/records/id';
import type { RootState } from '../../core/store';

/** Calls `load` when the match gets a score, and after each change of the score. */
export function useReloadOnScoreChange(matchId: Id, isVisible: boolean, load: () => unknown): void {
  const score = useSelector(({ leaguesReducer }: RootState) =>
    isVisible ? leaguesReducer.matchData[matchId]?.matchDetails : undefined,
  );
  const reload = useEffectEvent(() => void load());
  useEffect(() => {
    if (score) reload();
  }, [score]);
}
