export interface BackButton {
  /** The handler added last is asked first; `true` ends the press, otherwise the next one is asked. */
  subscribe: (handler: () => boolean) => () => void;
}
