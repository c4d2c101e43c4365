import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import { useReloadOnScoreChange } from '../../../ui/useReloadOnScoreChange';
import { refreshPoints } from '../fullscore/useLoadPlayerPoints';

/** While they are in view, points and what they are made of are loaded anew with every change of the score. */
export const useReloadPointsOnScoreChange = (
  matchId: Id,
  isVisible: boolean,
  actions: Actions,
): void =>
  useReloadOnScoreChange(matchId, isVisible, () => {
    void actions.playersByMatchId(matchId);
    void refreshPoints(matchId, actions);
  });
