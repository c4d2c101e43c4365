import * as t from '../core/actionTypes';
import type { Action, Dispatch } from '../core/store';
import { asString } from '../core/validation/textChecks';
import type { ApiResponse, ServerTexts } from './http/request';

/** The most common texts after a failed request. */
export const UNABLE_TO_PROCESS = [
  'Unable to process your request',
  'Unable to process your request. Please try again later.',
] as const;

export const TRY_AGAIN = 'Unable to process your request, please try again';

export const hideToast: Action = { type: t.TOGGLE_ERROR_MESSAGE, showToast: false };

const createToast = (
  title: string,
  description: string,
  texts?: ServerTexts,
  isSuccess?: true,
): Action => ({
  type: t.TOGGLE_ERROR_MESSAGE,
  showToast: true,
  errorMessage: {
    title: asString(texts?.title) || title,
    description: asString(texts?.message) || description,
    ...(isSuccess && { isSuccess }),
  },
});

/** Shows the server's texts instead of ours if there are any. */
export const failureToast = (title: string, description: string, texts?: ServerTexts): Action =>
  createToast(title, description, texts);

export const successToast = (title: string, description: string, texts?: ServerTexts): Action =>
  createToast(title, description, texts, true);

/** Shown after a tap if data that it needs could not be loaded. `what` is its name: "The match". */
export const notLoadedToast = (what: string): Action =>
  failureToast('Please try again', `${what} could not be loaded. Check your connection.`);

export interface RewardStoreRefusal extends ServerTexts {
  err?: unknown;
}

/** Shows why the reward store has refused something. It sends its reason in `err`. */
export function showRewardStoreRefusal(
  dispatch: Dispatch,
  response: ApiResponse<unknown, RewardStoreRefusal>,
): void {
  if (!response.failed) return;
  const text = asString(response.data?.err) || 'Please try again later';
  dispatch(failureToast('Something went wrong', text));
}
