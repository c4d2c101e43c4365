import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import { useReloadOnScoreChange } from '../../../ui/hooks/useReloadOnScoreChange';
import { refreshPoints } from '../fullscore/useLoadPlayerPoints';

/** Reloads the points after each change of the score, while the page is visible. */
export const useReloadPointsOnScoreChange = (
  matchId: Id,
  isVisible: boolean,
  actions: Actions,
): void =>
  useReloadOnScoreChange(matchId, isVisible, () => {
    void actions.playersByMatchId(matchId);
    void refreshPoints(matchId, actions);
  });
