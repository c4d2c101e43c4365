export type AppState = 'active' | 'background';

export interface App {
  exit: () => void;
  /** The app's own page in the system settings. */
  openSettings: () => Promise<void>;
  getState: () => AppState;
  onStateChange: (listener: (state: AppState) => void) => () => void;
}
