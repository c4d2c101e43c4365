/**
 * In browsers, the local sandbox replaces external services of a phone: push messages, links that
 * open the app, script updates and SMS.
 */
import type { Contact } from './contacts/types';
import { device } from './device';
import { createEmitter } from './emitter';
import { fetchWithTimeout } from './fetchWithTimeout';
import type { PushMessage } from './push/types';

/** Empty if the app uses the real servers. */
export const sandboxUrl = process.env.EXPO_PUBLIC_SANDBOX_URL?.replace(/\/+$/, '') ?? '';

type SandboxEvent =
  | ({ type: 'push' } & PushMessage)
  | { type: 'link'; url: string }
  | { type: 'update' }
  | { type: 'sms'; text: string };

/** The notification or link that was tapped while the app was closed. */
interface LaunchData {
  /** The data of the push message. */
  notification?: Record<string, string>;
  link?: string;
}

const events = createEmitter<SandboxEvent>();
let eventSource: EventSource | undefined;

const deviceUrl = (path: string) => `${sandboxUrl}/device/${device.getUniqueId()}/${path}`;

export function onSandboxEvent<Type extends SandboxEvent['type']>(
  type: Type,
  listener: (event: Extract<SandboxEvent, { type: Type }>) => void,
): () => void {
  connect();
  return events.subscribe((event) => {
    if (isOfType(event, type)) listener(event);
  });
}

function isOfType<Type extends SandboxEvent['type']>(
  event: SandboxEvent,
  type: Type,
): event is Extract<SandboxEvent, { type: Type }> {
  return event.type === type;
}

/** Opens one connection for the page. The browser reconnects automatically. */
function connect(): void {
  if (eventSource || !sandboxUrl) return;
  eventSource = new EventSource(deviceUrl('events'));
  eventSource.onmessage = ({ data }) => events.emit(JSON.parse(data) as SandboxEvent);
}

let launchData: Promise<LaunchData> | undefined;

/** The sandbox returns the data only once, so this keeps it for later calls. */
export function getLaunchData(): Promise<LaunchData> {
  launchData ??= fetchLaunchData().catch(() => ({}));
  return launchData;
}

async function fetchLaunchData(): Promise<LaunchData> {
  if (!sandboxUrl) return {};
  const response = await fetchWithTimeout(deviceUrl('launch'));
  return response.ok ? ((await response.json()) as LaunchData) : {};
}

export async function readAddressBook(): Promise<Contact[]> {
  const response = await fetchWithTimeout(deviceUrl('contacts'));
  if (!response.ok) throw new Error('The address book cannot be read');
  return (await response.json()) as Contact[];
}
