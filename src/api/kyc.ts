import * as t from '../core/actionTypes';
import { withTimeout } from '../core/async/withTimeout';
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
import type { UserData } from '../core/records/user';
import type { Thunk } from '../core/store';
import { dispatchAll } from './dispatchAll';
import {
  get,
  getRequired,
  post,
  requestConfigs,
  slowUpload,
  thunk,
  withQuery,
  type ApiResponse,
} from './http/request';
import { createUserDataGuard } from './http/staleGuard';
import {
  EMAIL_NOT_SENT,
  logFailure,
  markBankAdded,
  type ProfileResponse,
  showBankRefusal,
  storeProfile,
} from './kycHelpers';
import { recover } from './payments/lostResponses';
import { withoutTokens } from './session/sessionStart';
import { failureToast, hideToast, successToast, TRY_AGAIN } from './toast';

const bare = { config: requestConfigs.bare };

export const kycEmail = (email: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(KYC_EMAIL, { email_id: email }, bare);
    if (response.ok) {
      dispatch(hideToast);
      return true;
    }
    dispatch(failureToast('Resend Email Failed', EMAIL_NOT_SENT, response.data));
    return false;
  });

export const kycEmailOtp = (code: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const before = getState().userReducer.userData;
    const findResult = async () => {
      const profile = await getRequired<UserData>(GET_PROFILE);
      if (!profile.ok) return undefined;
      const { email, email_verified: isVerified } = profile.data;
      return isVerified && !(before.email_verified && before.email === email) ? {} : null;
    };
    const request = post(KYC_EMAIL_OTP, { code }, bare);
    // An OTP works only once. If the response got lost, the profile shows whether it was accepted.
    const response = (await request).failed
      ? await recover(request, findResult, {})
      : await request;
    if (response.ok) {
      // The next profile may take long to load.
      dispatch({ type: t.UPDATE_PROFILE, userData: { email_verified: true } });
      dispatch(
        successToast(
          'Email Verified successfully',
          'Your email id has been verified successfully.',
          response.data,
        ),
      );
      return true;
    }
    dispatch(failureToast(response.failed ? 'OTP Failed' : '', EMAIL_NOT_SENT, response.data));
    return false;
  });

export interface PanExtract {
  panNumber?: string;
  fullName?: string;
  /** "DD/MM/YYYY" */
  dateOfBirth?: string;
}

/**
 * Reads the data from a photo of a PAN card. `onCancelSource` is called before the request is sent.
 */
export function kycPanExtract(
  panPhoto: string,
  onResult: (result: ApiResponse<PanExtract> | 450) => void,
  onCancelSource?: (source: { cancel: () => void }) => void,
): Thunk<Promise<void>> {
  const controller = new AbortController();
  onCancelSource?.({ cancel: () => controller.abort() });
  return thunk(async (dispatch) => {
    const response = await post<PanExtract>(
      KYC_PAN_EXTRACT,
      { pan_photo: panPhoto },
      { ...slowUpload, ...bare, signal: controller.signal },
    );
    onResult(response.ok || response.failed ? response : 450);
    if (response.ok || controller.signal.aborted) return;
    const title = response.failed ? 'Pan Extraction failed.' : '';
    dispatch(failureToast(title, 'Pan Extraction failed. Please try again.', response.data));
  });
}

/** Links to private photos may have a signature in their query, which is new in each response. */
const withoutQuery = (url?: string | null): string => url?.split('?')[0] ?? '';

export const kycAddPanDetails = (body: { pan_number?: string }): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const { userData: before, userProfileLoaded: isPhotoKnown } = getState().userReducer;
    const findResult = async () => {
      const profile = await getRequired<ProfileResponse>(GET_PROFILE);
      if (!profile.ok) return undefined;
      const { pan_number, pan_picture, pan_status } = profile.data;
      const isSaved =
        isPhotoKnown &&
        withoutQuery(pan_picture) !== withoutQuery(before.pan_picture) &&
        pan_number?.toUpperCase() === body.pan_number?.toUpperCase() &&
        // An earlier photo of the same card may have been rejected.
        pan_status !== 'Rejected';
      return isSaved ? profile.data : null;
    };
    const request = post<ProfileResponse>(KYC_PAN, body, slowUpload);
    // On slow connections, the response may get lost after the photo has arrived.
    const response = (await request).failed
      ? await recover(request, findResult, {})
      : await request;
    if (response.ok) {
      await storeProfile(response.data);
      dispatch(
        successToast(
          'PAN Information Added',
          'Your PAN details have been successfully added',
          response.data,
        ),
      );
      return true;
    }
    logFailure('pan_upload_failed', response);
    dispatch(failureToast('Unable to add PAN details', TRY_AGAIN, response.data));
    return false;
  });

export interface IfscLookup {
  message?: string;
  bankState?: string;
}

/** If the request fails, calls back with undefined and the status. */
export const kycIFSC = (
  ifsc: string,
  onResult: (response?: { status: number; data: IfscLookup }, status?: number) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await get<IfscLookup>(withQuery(KYC_IFSC, { ifsc }), bare);
    if (response.ok) onResult(response);
    else onResult(undefined, response.status);
  });

export const kycAddBankDetails = (body: object): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(KYC_BANK, body, slowUpload);
    if (response.ok) {
      await markBankAdded();
      return true;
    }
    showBankRefusal(dispatch, response);
    return false;
  });

export const kycAddBankDetailsVerification = (body: {
  initiate_verification: true;
  is_playstore_build: boolean;
}): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(KYC_BANK_VERIFICATION, body, slowUpload);
    dispatch(
      response.ok
        ? successToast(
            'KYC details uploaded successfully.',
            'Wait for approval process to get completed.',
            response.data,
          )
        : failureToast('Unable to Submit details for Verification', TRY_AGAIN, response.data),
    );
    return response.ok;
  });

export const kycAddAadhaarDetails = (body: object): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(KYC_AADHAAR, body, slowUpload);
    if (response.ok) return true;
    const title = response.failed
      ? 'Unable to add aadhaar details'
      : 'Unable to add your aadhaar details';
    dispatch(failureToast(title, TRY_AGAIN, response.data));
    return false;
  });

/** Removes the URL of the Aadhaar page from the Redux store. */
export const resetAadhaarStateAction = (): Thunk =>
  dispatchAll({
    type: t.AADHAAR_KYC_INITIATE_FAILURE,
    payload: { initiate: false, success: false, uri: '' },
  });

const SERVER_ON_BREAK =
  "Our server is taking a break to practice its googly. We hope it doesn't get us stumped for too long.";
const DIGILOCKER_NOT_OPENED = 'DigiLocker did not open. Check your connection and try again.';

/**
 * Loads the URL of the page that verifies an Aadhaar. It stays in the Redux store until the user
 * leaves the page.
 */
export const getAadhaarKycUriAsync = (): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    dispatch({ type: t.AADHAAR_KYC_INITIATE_START });
    // Each request orders a verification, also one that ends too early.
    const options = { ...bare, retry: false, timeout: 60_000 };
    const response = await get<{ redirect_url?: string }>(AADHAAR_KYC_INITIATE, options);
    if (response.ok && response.data.redirect_url) {
      const { id: userId } = getState().userReducer.userData;
      const payload = { uri: response.data.redirect_url, userId };
      dispatch({ type: t.AADHAAR_KYC_INITIATE_SUCCESS, payload });
      return;
    }
    const text = response.status === undefined ? DIGILOCKER_NOT_OPENED : SERVER_ON_BREAK;
    dispatch(failureToast('Aadhaar Verification failed', text, response.data));
    dispatch(resetAadhaarStateAction());
  });

/** In ms. If the profile takes longer to load, the user reads before that the step is saved. */
const PROFILE_TIMEOUT = 5000;

/** Reloads the profile after a saved step. If that fails, the step is still saved. */
export const kycUpdateProfile = (
  kind?: 'Bank' | 'Aadhaar',
  onDone?: (ended: true) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const { mergeProfile } = createUserDataGuard(getState);
    const request = getRequired<ProfileResponse>(CREATE_PROFILE, bare);
    const isLoaded = (await withTimeout(request, PROFILE_TIMEOUT))?.ok;
    if (kind === 'Bank') {
      const bankStatus = { beneficiary_status: 'Hold', beneficiary_description: '' };
      if (!isLoaded) dispatch({ type: t.UPDATE_PROFILE, userData: bankStatus });
      const text = 'Your Bank details have been successfully added';
      dispatch(successToast('Bank Information Added', text));
    }
    onDone?.(true);
    const response = await request;
    if (!response.ok) return;
    const userData = mergeProfile(withoutTokens(response.data));
    await storeProfile(userData);
    dispatch({ type: t.UPDATE_PROFILE, userData });
  });
