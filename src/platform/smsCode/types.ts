/** Reads OTPs from SMS. Supports one reader at a time. */
export interface SmsCode {
  /**
   * Call this when an OTP is requested, since the SMS may arrive before the screen that reads it is
   * open.
   */
  prepare: () => void;
  /** Returns a function that stops reading. */
  start: (onMessage: (text: string) => void) => () => void;
}
