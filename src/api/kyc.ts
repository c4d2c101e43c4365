import * as t from '../core/actionTypes';
import {
  AADHAAR_KYC_INITIATE,
  CREATE_PROFILE,
  GET_PROFILE,
  KYC_AADHAAR,
  KYC_BANK,
  KYC_BANK_VERIFICATION,
  KYC_EMAIL,
  KYC_EMAIL_OTP,
  KYC_IFSC,
  KYC_PAN,
  KYC_PAN_EXTRACT,
} from '../core/endpoints';
import { inTime } from '../core/inTime';
import type { UserData } from '../core/records/user';
import type { Task } from '../core/store';
import {
  get,
  getRecord,
  post,
  shapes,
  slowUpload,
  task,
  withQuery,
  type Answer,
} from './http/request';
import { recover } from './lostResponses';
import { askAboutUser } from './news';
import {
  bankRefused,
  keepProfile,
  logFailure,
  markBankAdded,
  NO_EMAIL,
  type ProfileAnswer,
} from './proofs';
import { withoutTokens } from './sessionStart';
import { send } from './send';
import { failureToast, noToast, successToast, TRY_AGAIN } from './toast';

const bare = { shape: shapes.bare };

export const kycEmail = (email: string): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post(KYC_EMAIL, { email_id: email }, bare);
    if (answer.ok) {
      dispatch(noToast);
      return true;
    }
    dispatch(failureToast('Resend Email Failed', NO_EMAIL, answer.data));
    return false;
  });

export const kycEmailOtp = (code: string): Task<Promise<boolean>> =>
  task(async (dispatch, getState) => {
    const before = getState().userReducer.userData;
    const look = async () => {
      const profile = await getRecord<UserData>(GET_PROFILE);
      if (!profile.ok) return undefined;
      const { email, email_verified: isVerified } = profile.data;
      return isVerified && !(before.email_verified && before.email === email) ? {} : null;
    };
    const sent = post(KYC_EMAIL_OTP, { code }, bare);
    // A code counts once. Where the answer got lost, the profile tells whether this one has.
    const answer = (await sent).failed ? await recover(sent, look, {}) : await sent;
    if (answer.ok) {
      // The profile that tells it may be late.
      dispatch({ type: t.UPDATE_PROFILE, userData: { email_verified: true } });
      dispatch(
        successToast(
          'Email Verified successfully',
          'Your email id has been verified successfully.',
          answer.data,
        ),
      );
      return true;
    }
    dispatch(failureToast(answer.failed ? 'OTP Failed' : '', NO_EMAIL, answer.data));
    return false;
  });

export interface PanExtract {
  panNumber?: string;
  fullName?: string;
  /** "DD/MM/YYYY" */
  dateOfBirth?: string;
}

/** Reads the card's photo. The caller is handed the way to cancel before the reading starts. */
export function kycPanExtract(
  panPhoto: string,
  onResult: (result: Answer<PanExtract> | 450) => void,
  onCancelSource?: (source: { cancel: () => void }) => void,
): Task<Promise<void>> {
  const controller = new AbortController();
  onCancelSource?.({ cancel: () => controller.abort() });
  return task(async (dispatch) => {
    const answer = await post<PanExtract>(
      KYC_PAN_EXTRACT,
      { pan_photo: panPhoto },
      { ...slowUpload, ...bare, signal: controller.signal },
    );
    onResult(answer.ok || answer.failed ? answer : 450);
    if (answer.ok || controller.signal.aborted) return;
    const title = answer.failed ? 'Pan Extraction failed.' : '';
    dispatch(failureToast(title, 'Pan Extraction failed. Please try again.', answer.data));
  });
}

export const kycAddPanDetails = (body: object): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post<ProfileAnswer>(KYC_PAN, body, slowUpload);
    if (answer.ok) {
      await keepProfile(answer.data);
      dispatch(
        successToast(
          'PAN Information Added',
          'Your PAN details have been successfully added',
          answer.data,
        ),
      );
      return true;
    }
    logFailure('pan_upload_failed', answer);
    dispatch(failureToast('Unable to add PAN details', TRY_AGAIN, answer.data));
    return false;
  });

export interface IfscLookup {
  message?: string;
  bankState?: string;
}

/** Calls back without an answer, but with the status of a refusal, when the lookup fails. */
export const kycIFSC = (
  ifsc: string,
  onResult: (answer?: { status: number; data: IfscLookup }, status?: number) => void,
): Task<Promise<void>> =>
  task(async () => {
    const answer = await get<IfscLookup>(withQuery(KYC_IFSC, { ifsc }), bare);
    if (answer.ok) onResult(answer);
    else onResult(undefined, answer.status);
  });

export const kycAddBankDetails = (body: object): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post(KYC_BANK, body, slowUpload);
    if (answer.ok) {
      await markBankAdded();
      return true;
    }
    bankRefused(dispatch, answer);
    return false;
  });

export const kycAddBankDetailsVerification = (body: {
  initiate_verification: true;
  is_playstore_build: boolean;
}): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post(KYC_BANK_VERIFICATION, body, slowUpload);
    dispatch(
      answer.ok
        ? successToast(
            'KYC details uploaded successfully.',
            'Wait for approval process to get completed.',
            answer.data,
          )
        : failureToast('Unable to Submit details for Verification', TRY_AGAIN, answer.data),
    );
    return answer.ok;
  });

export const kycAddAadhaarDetails = (body: object): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post(KYC_AADHAAR, body, slowUpload);
    if (answer.ok) return true;
    const title = answer.failed
      ? 'Unable to add aadhaar details'
      : 'Unable to add your aadhaar details';
    dispatch(failureToast(title, TRY_AGAIN, answer.data));
    return false;
  });

/** Forgets the page on which an Aadhaar is checked. */
export const resetAadhaarStateAction = (): Task =>
  send({
    type: t.AADHAAR_KYC_INITIATE_FAILURE,
    payload: { initiate: false, success: false, uri: '' },
  });

const PAUSED =
  "Our server is taking a break to practice its googly. We hope it doesn't get us stumped for too long.";

/** Asks for the page on which the user shows an Aadhaar. The store holds it until it is left. */
export const getAadhaarKycUriAsync = (): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    dispatch({ type: t.AADHAAR_KYC_INITIATE_START });
    const options = { ...slowUpload, ...bare };
    const answer = await get<{ redirect_url?: string }>(AADHAAR_KYC_INITIATE, options);
    if (answer.ok && answer.data.redirect_url) {
      const { id: userId } = getState().userReducer.userData;
      const payload = { uri: answer.data.redirect_url, userId };
      dispatch({ type: t.AADHAAR_KYC_INITIATE_SUCCESS, payload });
      return;
    }
    dispatch(failureToast('Aadhaar Verification failed', PAUSED, answer.data));
    dispatch(resetAadhaarStateAction());
  });

/** What is saved is told after so many milliseconds, also where the profile has not come. */
const PROFILE_PATIENCE = 5000;

/** Reloads the profile after a step that was saved: a failure takes nothing of that back. */
export const kycUpdateProfile = (
  kind?: 'Bank' | 'Aadhaar',
  onDone?: (ended: true) => void,
): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const { profileAfter } = askAboutUser(getState);
    const asked = getRecord<ProfileAnswer>(CREATE_PROFILE, bare);
    const isKnown = (await inTime(asked, PROFILE_PATIENCE))?.ok;
    if (kind === 'Bank') {
      const added = { beneficiary_status: 'Hold', beneficiary_description: '' };
      if (!isKnown) dispatch({ type: t.UPDATE_PROFILE, userData: added });
      const text = 'Your Bank details have been successfully added';
      dispatch(successToast('Bank Information Added', text));
    }
    onDone?.(true);
    const answer = await asked;
    if (!answer.ok) return;
    const userData = profileAfter(withoutTokens(answer.data));
    await keepProfile(userData);
    dispatch({ type: t.UPDATE_PROFILE, userData });
  });
