/** Sent with the next crash report. */
export interface CrashLog {
  log: (text: string) => void;
  recordError: (error: unknown) => void;
  setUserId: (userId: string) => void;
}
