import type { Recorder } from './types';

/** Records nothing, since only customers of the service get its library. */
export const recorder: Recorder = {
  start() {},
  logEvent() {},
  logScreen() {},
  identify() {},
};
