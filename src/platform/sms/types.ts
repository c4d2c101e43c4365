export interface Sms {
  /** Opens the phone's SMS app. Rejects if it does not open. */
  compose: (recipient: string, message: string) => Promise<void>;
}
