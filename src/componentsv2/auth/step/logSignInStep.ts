import { callAllEvents, callUserExperiorEvents, type EventPayload } from '../../../core/analytics';

/** Counts a step of the sign-in. The session recorder gets it once more, with what only it may know. */
export function logSignInStep(name: string, recorded?: EventPayload): void {
  callAllEvents(name);
  callUserExperiorEvents(name, recorded);
}
