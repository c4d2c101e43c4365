import type { EventProperties } from '../analytics/types';

/** The session recording service. Every method may throw. */
export interface Recorder {
  start: (key: string) => void;
  logEvent: (name: string, properties: EventProperties) => void;
  logScreen: (name: string) => void;
  identify: (userId: string) => void;
}
