import * as t from '../core/actionTypes';
import type { Action, Dispatch } from '../core/store';
import { asString } from '../core/textChecks';
import type { ApiResponse, ServerTexts } from './http/request';

/** The app's most used pair of texts for a request that came to nothing. */
export const UNABLE_TO_PROCESS = [
  'Unable to process your request',
  'Unable to process your request. Please try again later.',
] as const;

export const TRY_AGAIN = 'Unable to process your request, please try again';

/** What hides the toast. */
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

/** A failure toast. The server's own words, where it sent any, go before ours. */
export const failureToast = (title: string, description: string, texts?: ServerTexts): Action =>
  createToast(title, description, texts);

export const successToast = (title: string, description: string, texts?: ServerTexts): Action =>
  createToast(title, description, texts, true);

/** Something that a press needs has not come: "The match". */
export const notLoadedToast = (what: string): Action =>
  failureToast('Please try again', `${what} could not be loaded. Check your connection.`);

export interface RewardStoreRefusal extends ServerTexts {
  err?: unknown;
}

/** Glimmo and what it buys are refused with a text of their own. */
export function showRewardStoreRefusal(
  dispatch: Dispatch,
  response: ApiResponse<unknown, RewardStoreRefusal>,
): void {
  if (!response.failed) return;
  const text = asString(response.data?.err) || 'Please try again later';
  dispatch(failureToast('Something went wrong', text));
}
