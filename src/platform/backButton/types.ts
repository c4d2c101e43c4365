export interface BackButton {
  /** Calls the latest handler first. If it returns true, the others are not called. */
  subscribe: (handler: () => boolean) => () => void;
}
