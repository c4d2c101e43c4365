export interface Screen {
  /** Keeps the screen on until the returned function is called. */
  keepAwake: () => () => void;
  /** Takes a screenshot. Returns a data URI of a PNG. */
  capture: () => Promise<string>;
}
