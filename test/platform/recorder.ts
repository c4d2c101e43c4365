import type { Recorder } from '../../src/platform/recorder/types';
import { mockFunctions } from './mockFunctions';

export const recorder = mockFunctions<Recorder>({
  start: () => {},
  logEvent: () => {},
  logScreen: () => {},
  identify: () => {},
});
