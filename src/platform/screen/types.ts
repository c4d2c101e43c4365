export interface Screen {
  /** Keeps the screen lit; returns the way to let it go dark again. */
  keepAwake: () => () => void;
  /** What the screen shows now, as the data address of a PNG. */
  capture: () => Promise<string>;
}
