import { analytics } from '../platform/analytics';
import { crashLog } from '../platform/crashLog';
import { recorder } from '../platform/recorder';
import { analyticsEventIds } from './analyticsEventIds';
import { appVersion } from './config';
import type { Id } from './records/id';

const SEND_DELAY = 500;

export type EventPayload = Record<string, unknown>;

export interface UserEvent {
  event_id: number;
  user_id?: Id;
  payload: EventPayload;
}

// Set by `src/api`, which `src/core` must not import.
let sendEvent: (event: UserEvent) => void = () => {};

export function setEventSender(sender: typeof sendEvent): void {
  sendEvent = sender;
}

analytics.setCollectionEnabled(true);

/**
 * Google forbids these in its analytics. UPI IDs often contain a phone number, and a referral code is
 * the user's team name.
 */
const personalField =
  /^(mobile(_?number)?|email|name|team_?name|referral(_?code)?|dob|coordinates|upi_?id)$/i;

/** The servers' reasons for a failure may contain a phone number, an email or a UPI ID. */
const isPersonal = ([field, value]: [string, unknown]): boolean =>
  personalField.test(field) || (field === 'reason' && /(\d[ -]?){10}|@/.test(String(value)));

const withoutPersonalFields = (payload: EventPayload): EventPayload =>
  Object.fromEntries(Object.entries(payload).filter((entry) => !isPersonal(entry)));

/**
 * Reports an event to the crash log, the session recorder, the event service and Google's
 * analytics. Only the event service gets personal data. Returns immediately, and ignores failures.
 * Adds `app_version` to `payload`.
 */
export function callAllEvents(
  name: string,
  userId?: Id | false | null,
  payload: EventPayload = {},
): void {
  ignoreErrors(() => crashLog.log(name));
  callUserExperiorEvents(name);
  payload.app_version = appVersion;

  const event_id = analyticsEventIds[name];
  if (event_id !== undefined) {
    const event: UserEvent = { event_id, ...(userId ? { user_id: userId } : {}), payload };
    setTimeout(() => sendEvent(event), SEND_DELAY);
  }
  ignoreErrors(() => analytics.logEvent(name, withoutPersonalFields(payload)));
}

/** Reports an event to the session recorder only. */
export function callUserExperiorEvents(name: string, properties: EventPayload = {}): void {
  properties.app_version = appVersion;
  ignoreErrors(() => recorder.logEvent(name, properties));
}

function ignoreErrors(report: () => void): void {
  try {
    report();
  } catch {
    // A failing analytics service must not affect the app.
  }
}
