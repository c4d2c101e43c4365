import * as t from '../core/actionTypes';
import type { Dispatch } from '../core/store';

const APPLAUSE = 3000;

/** Shows the animation that a code was taken with, for a while. */
export function showCodeAccepted(dispatch: Dispatch): void {
  const show = (visibility: boolean) =>
    dispatch({ type: t.CHANGE_PROMO_CODE_ANIMATION_VISIBILITY, visibility });
  show(true);
  setTimeout(() => show(false), APPLAUSE);
}
