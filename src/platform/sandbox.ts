/**
 * In a browser the local sandbox plays the outside services that reach a phone: push messages, links
 * that open the app, script updates, one-time codes. This is how it speaks.
 */
import type { Contact } from './contacts/types';
import { device } from './device';
import { createEmitter } from './emitter';
import { fetchWithTimeout } from './fetchWithTimeout';
import type { PushMessage } from './push/types';

/** Empty when the app runs against the real servers. */
export const sandboxUrl = process.env.EXPO_PUBLIC_SANDBOX_URL?.replace(/\/+$/, '') ?? '';

type SandboxEvent =
  | ({ type: 'push' } & PushMessage)
  | { type: 'link'; url: string }
  | { type: 'update' }
  | { type: 'sms'; text: string };

/** What was tapped while the app was closed. */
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

/** One connection for the page; the browser opens it again by itself when it breaks. */
function connect(): void {
  if (eventSource || !sandboxUrl) return;
  eventSource = new EventSource(deviceUrl('events'));
  eventSource.onmessage = ({ data }) => events.emit(JSON.parse(data) as SandboxEvent);
}

let launchData: Promise<LaunchData> | undefined;

/** The sandbox answers once; whoever asks later in this page gets the same answer. */
export function getLaunchData(): Promise<LaunchData> {
  launchData ??= fetchLaunchData().catch(() => ({}));
  return launchData;
}

async function fetchLaunchData(): Promise<LaunchData> {
  if (!sandboxUrl) return {};
  const response = await fetchWithTimeout(deviceUrl('launch'));
  return response.ok ? ((await response.json()) as LaunchData) : {};
}

/** What stands in the address book of this phone. */
export async function readAddressBook(): Promise<Contact[]> {
  const response = await fetchWithTimeout(deviceUrl('contacts'));
  if (!response.ok) throw new Error('The address book cannot be read');
  return (await response.json()) as Contact[];
}
