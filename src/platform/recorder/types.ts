import type { EventProperties } from '../analytics/types';

/** The session-recording service. Any call may throw. */
export interface Recorder {
  start: (key: string) => void;
  logEvent: (name: string, properties: EventProperties) => void;
  logScreen: (name: string) => void;
  /** Whose session it is. */
  identify: (userId: string) => void;
}
