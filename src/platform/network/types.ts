export interface Network {
  /** Reports the current state soon after the call, then every change. Null means unknown. */
  subscribe: (report: (connected: boolean | null) => void) => () => void;
}
