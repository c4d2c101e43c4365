import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';

/** While they are in view, the points of the players are loaded anew with every change of the score. */
export function useFollowedPoints(matchId: Id, isInView: boolean, actions: Actions): void {
  const score = useSelector(({ leaguesReducer }: RootState) =>
    isInView ? leaguesReducer.matchData[matchId]?.matchDetails : undefined,
  );
  const load = useEffectEvent(() => void actions.playersByMatchId(matchId));
  useEffect(() => {
    if (score) load();
  }, [score]);
}
