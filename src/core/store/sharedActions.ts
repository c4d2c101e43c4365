import type * as t from '../actionTypes';
import type { ToastContent } from '../records/toast';

/** The actions on which several slices act. */
export type SharedAction =
  | { type: typeof t.LOGOUT }
  | { type: typeof t.TOGGLE_ERROR_MESSAGE; showToast: boolean; errorMessage?: ToastContent };
