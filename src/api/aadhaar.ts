import {
  AADHAR_SEND_OTP,
  AADHAR_VERIFY_OTP,
  GET_PROFILE,
  UPLOAD_AADHAR_OCR,
} from '../core/endpoints';
import type { UserData } from '../core/records/user';
import { store } from '../core/store';
import {
  get,
  getRequired,
  post,
  requestConfigs,
  withQuery,
  type ServerTexts,
} from './http/request';
import { recover } from './payments/lostResponses';

/** In ms. Reading a photo of a card takes long on slow connections. */
const timeout = 90_000;

/** Reads the number from a photo of an Aadhaar card. `document` is the photo in base64. */
export async function readAadhaar(document: string) {
  const findResult = async () => {
    const profile = await getRequired<UserData>(GET_PROFILE);
    if (!profile.ok) return undefined;
    const { aadhar_status, aadhar_number } = profile.data;
    return aadhar_status === 'Verified' ? { aadhar_number } : null;
  };
  const request = post<{ aadhar_number?: string }>(
    UPLOAD_AADHAR_OCR,
    { document },
    { config: requestConfigs.plainAccept, timeout },
  );
  const { failed, status } = await request;
  // The server explains with a 500 that the photo is unclear. Other failures may hide its result.
  return failed && status !== 500 ? recover(request, findResult, {}) : request;
}

/**
 * Sends an OTP to the phone number that is registered with the Aadhaar. A retry would send a second
 * one.
 */
export const sendAadhaarCode = (aadhaar_number: string) =>
  get<{ ref_id?: string }>(withQuery(AADHAR_SEND_OTP, { aadhaar_number }), {
    timeout,
    retry: false,
  });

interface AadhaarRefusal extends ServerTexts {
  state_restriction?: boolean;
  age_restriction?: boolean;
}

/** `ref_id` is the id of the OTP, from `sendAadhaarCode`. */
export async function verifyAadhaarCode(otp: string, ref_id: string) {
  const { aadhar_status: oldStatus } = store.getState().userReducer.userData;
  const findResult = async () => {
    const profile = await getRequired<UserData>(GET_PROFILE);
    if (!profile.ok) return undefined;
    const { aadhar_status: newStatus } = profile.data;
    return newStatus && newStatus !== oldStatus ? {} : null;
  };
  const request = post<ServerTexts, AadhaarRefusal>(
    AADHAR_VERIFY_OTP,
    { otp, ref_id },
    { timeout },
  );
  // An OTP works only once. If the response got lost, the profile shows whether it was accepted.
  return (await request).failed
    ? recover<ServerTexts, AadhaarRefusal>(request, findResult, {})
    : request;
}
