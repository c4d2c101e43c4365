export type AppState = 'active' | 'background';

export interface App {
  exit: () => void;
  openSettings: () => Promise<void>;
  getState: () => AppState;
  onStateChange: (listener: (state: AppState) => void) => () => void;
}
