/* What the steps of the identity check have in common. */

import { callAllEvents } from '../core/analytics';
import type { UserData } from '../core/records/user';
import { appStorage } from '../core/storage';
import type { Dispatch } from '../core/store';
import { storeUser } from '../core/storeUser';
import { type ServerTexts, type Answer, reasonOf } from './http/request';
import { type Tokens, replaceUser, storedUser } from './sessionStart';
import { failureToast, TRY_AGAIN } from './toast';

export type ProfileAnswer = UserData & Tokens & ServerTexts;

export const NO_EMAIL = 'Unable to send verification email. Please try again.';

/** The profile an answer brings takes the stored one's place; an empty answer changes nothing. */
export async function keepProfile(answer: ProfileAnswer | undefined): Promise<void> {
  if (answer) await replaceUser(answer);
}

export async function markBankAdded(): Promise<void> {
  if (!(await appStorage.get('userData'))) return;
  void storeUser({ ...(await storedUser()), beneficiary_added: true });
}

export const logFailure = (event: string, answer: Answer<ServerTexts>): void =>
  callAllEvents(event, false, { status: answer.status, reason: reasonOf(answer) });

export function bankRefused(dispatch: Dispatch, answer: Answer<ServerTexts>): void {
  logFailure('bank_upload_failed', answer);
  const title = answer.failed ? 'Unable to add bank details' : 'Unable to add your bank details';
  dispatch(failureToast(title, TRY_AGAIN, answer.data));
}
