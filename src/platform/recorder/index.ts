import type { Recorder } from './types';

/** The service hands its library to its own customers only: until one is put in, nothing is recorded. */
export const recorder: Recorder = {
  start() {},
  logEvent() {},
  logScreen() {},
  identify() {},
};
