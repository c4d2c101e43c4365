import * as t from '../core/actionTypes';
import type { Dispatch } from '../core/store';

const ANIMATION_DURATION = 3000;

export function showCodeAccepted(dispatch: Dispatch): void {
  const setVisible = (visibility: boolean) =>
    dispatch({ type: t.CHANGE_PROMO_CODE_ANIMATION_VISIBILITY, visibility });
  setVisible(true);
  setTimeout(() => setVisible(false), ANIMATION_DURATION);
}
