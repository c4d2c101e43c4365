import { callAllEvents, callUserExperiorEvents, type EventPayload } from '../../../core/analytics';

/** Logs an event. `recorded` contains personal data, which only the session recorder receives. */
export function logSignInStep(name: string, recorded?: EventPayload): void {
  callAllEvents(name);
  callUserExperiorEvents(name, recorded);
}
