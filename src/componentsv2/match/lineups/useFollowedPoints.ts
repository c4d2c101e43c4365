import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { refreshPoints } from '../fullscore/useMatchLoading';

/** While they are in view, points and what they are made of are loaded anew with every change of the score. */
export function useFollowedPoints(matchId: Id, isInView: boolean, actions: Actions): void {
  const score = useSelector(({ leaguesReducer }: RootState) =>
    isInView ? leaguesReducer.matchData[matchId]?.matchDetails : undefined,
  );
  const load = useEffectEvent(() => {
    void actions.playersByMatchId(matchId);
    void refreshPoints(matchId, actions);
  });
  useEffect(() => {
    if (score) load();
  }, [score]);
}
