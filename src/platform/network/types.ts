export interface Network {
  /** Reports the current state soon after the call, then every change. `null`: not known. */
  subscribe: (report: (connected: boolean | null) => void) => () => void;
}
