import type { Recorder } from '../../src/platform/recorder/types';
import { recorded } from './recorded';

export const recorder = recorded<Recorder>({
  start: () => {},
  logEvent: () => {},
  screen: () => {},
  identify: () => {},
});
