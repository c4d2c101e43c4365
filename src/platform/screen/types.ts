export interface Screen {
  /** Keeps the screen lit; returns the way to let it go dark again. */
  keepAwake: () => () => void;
}
