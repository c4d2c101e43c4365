import type { Action, Task } from '../core/store';

/** A creator that sends no request, only its actions. */
export const send =
  (...actions: Action[]): Task =>
  (dispatch) => {
    actions.forEach((action) => dispatch(action));
  };
