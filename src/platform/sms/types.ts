export interface Sms {
  /** Opens the phone's composer with a message to a number. Fails when it does not open. */
  compose: (recipient: string, message: string) => Promise<void>;
}
