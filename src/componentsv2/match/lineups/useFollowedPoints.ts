import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import { useFollowedScore } from '../../../ui/useFollowedScore';
import { refreshPoints } from '../fullscore/useMatchLoading';

/** While they are in view, points and what they are made of are loaded anew with every change of the score. */
export const useFollowedPoints = (matchId: Id, isInView: boolean, actions: Actions): void =>
  useFollowedScore(matchId, isInView, () => {
    void actions.playersByMatchId(matchId);
    void refreshPoints(matchId, actions);
  });
