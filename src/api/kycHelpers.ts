/** For the steps of the identity check. */

import { callAllEvents } from '../core/analytics';
import type { UserData } from '../core/records/user';
import { appStorage } from '../core/storage/storage';
import { storeUser } from '../core/storage/storeUser';
import type { Dispatch } from '../core/store';
import { type ServerTexts, type ApiResponse, getFailureReason } from './http/request';
import { type Tokens, readStoredUser, replaceStoredUser } from './session/sessionStart';
import { failureToast, TRY_AGAIN } from './toast';

/**
 * The tokens arrive beside the user's own fields in one flat object, so storing the response whole
 * stores them too.
 */
export type ProfileResponse = UserData & Tokens & ServerTexts;

export const EMAIL_NOT_SENT = 'Unable to send verification email. Please try again.';

/** Replaces the stored profile. Some responses are empty, and change nothing. */
export async function storeProfile(response: ProfileResponse | undefined): Promise<void> {
  if (response) await replaceStoredUser(response);
}

/**
 * Sets the flag in the stored user record, without a request. If nothing is stored under
 * `userData` it does nothing, so no record made of the flag alone is written.
 */
export async function markBankAdded(): Promise<void> {
  if (!(await appStorage.get('userData'))) return;
  // Not awaited: the promise of this function may resolve before the record is written.
  void storeUser({ ...(await readStoredUser()), beneficiary_added: true });
}

export const logFailure = (event: string, response: ApiResponse<ServerTexts>): void =>
  callAllEvents(event, false, { status: response.status, reason: getFailureReason(response) });

/**
 * Logs the refusal before the message is shown. `failed` changes the title and nothing else; the
 * body of the response goes to the toast in both cases.
 */
export function showBankRefusal(dispatch: Dispatch, response: ApiResponse<ServerTexts>): void {
  logFailure('bank_upload_failed', response);
  const title = response.failed ? 'Unable to add bank details' : 'Unable to add your bank details';
  dispatch(failureToast(title, TRY_AGAIN, response.data));
}
