import { AADHAR_SEND_OTP, AADHAR_VERIFY_OTP, UPLOAD_AADHAR_OCR } from '../core/endpoints';
import { get, post, shapes, withQuery, type ServerTexts } from './http/request';

/** Longer than reading a card takes on a slow line. */
const patience = 90_000;

/** Has the photo of a card read and checked; `document` is its base64 text. */
export const readAadhaar = (document: string) =>
  post<{ aadhar_number?: string }>(
    UPLOAD_AADHAR_OCR,
    { document },
    { shape: shapes.plainAccept, patience },
  );

/** Has a new code sent to the phone that is registered with the number. */
export const sendAadhaarCode = (aadhaar_number: string) =>
  get<{ ref_id?: string }>(withQuery(AADHAR_SEND_OTP, { aadhaar_number }), { patience });

interface AadhaarRefusal extends ServerTexts {
  state_restriction?: boolean;
  age_restriction?: boolean;
}

/** `ref_id` tells which code was asked for. */
export const verifyAadhaarCode = (otp: string, ref_id: string) =>
  post<ServerTexts, AadhaarRefusal>(AADHAR_VERIFY_OTP, { otp, ref_id }, { patience });
