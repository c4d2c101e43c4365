import type { Action, Thunk } from '../core/store';

/** A creator that sends no request, only its actions. */
export const dispatchAll =
  (...actions: Action[]): Thunk =>
  (dispatch) => {
    actions.forEach((action) => dispatch(action));
  };
