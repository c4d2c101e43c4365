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
import { recover } from './lostResponses';

/** In ms. Reading a photo of a card takes long on slow connections. */
const timeout = 90_000;

/** Has the photo of a card read and checked; `document` is its base64 text. */
export const readAadhaar = (document: string) =>
  post<{ aadhar_number?: string }>(
    UPLOAD_AADHAR_OCR,
    { document },
    { config: requestConfigs.plainAccept, timeout },
  );

/** Sends a new code to the phone that is registered with the number. A retry would send two. */
export const sendAadhaarCode = (aadhaar_number: string) =>
  get<{ ref_id?: string }>(withQuery(AADHAR_SEND_OTP, { aadhaar_number }), {
    timeout,
    retry: false,
  });

interface AadhaarRefusal extends ServerTexts {
  state_restriction?: boolean;
  age_restriction?: boolean;
}

/** `ref_id` tells which code was asked for. */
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
  // A code counts once. Where the answer got lost, the profile tells whether this one has.
  return (await request).failed
    ? recover<ServerTexts, AadhaarRefusal>(request, findResult, {})
    : request;
}
