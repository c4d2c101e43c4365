/** Reads the next message that carries a one-time code. One reader at a time. */
export interface SmsCode {
  /** Returns the way to stop. */
  start: (onMessage: (text: string) => void) => () => void;
}
