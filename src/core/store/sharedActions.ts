import type * as t from '../actionTypes';
import type { ToastContent } from '../records/toast';

/** Actions that several reducers handle. */
export type SharedAction =
  | { type: typeof t.LOGOUT }
  | { type: typeof t.TOGGLE_ERROR_MESSAGE; showToast: boolean; errorMessage?: ToastContent };
