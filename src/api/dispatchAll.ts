import type { Action, Thunk } from '../core/store';

/** Creates a thunk that only dispatches these actions. */
export const dispatchAll =
  (...actions: Action[]): Thunk =>
  (dispatch) => {
    actions.forEach((action) => dispatch(action));
  };
