/** Reads the next message that carries a one-time code. One reader at a time. */
export interface SmsCode {
  /** A code has been asked for. It may come while the screen that reads it is still on its way. */
  prepare: () => void;
  /** Returns the way to stop. */
  start: (onMessage: (text: string) => void) => () => void;
}
