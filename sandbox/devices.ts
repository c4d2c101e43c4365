import type { ServerResponse } from 'node:http';

export type DeviceEvent =
  | { type: 'push'; data: Record<string, string>; notification?: { title?: string; body?: string } }
  | { type: 'link'; url: string }
  | { type: 'update' }
  | { type: 'sms'; text: string };

/**
 * Push messages contain strings only. Other values are sent as JSON, undefined ones are left out.
 */
export const pushTexts = (data: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  );

/** What the user has tapped to open the app. */
interface Launch {
  notification?: Record<string, string>;
  link?: string;
}

/** The phones of this sandbox: browsers that listen to a stream of events. */
export class Devices {
  private readonly streams = new Map<string, Set<ServerResponse>>();
  private readonly numbers = new Map<string, string>();
  /** Phone numbers by device id. They stay after a logout, since the SIM card does. */
  private readonly simCards = new Map<string, string>();
  private readonly launches = new Map<string, Launch>();

  signIn(deviceId: string, mobileNumber: string): void {
    this.numbers.set(deviceId, mobileNumber);
    this.simCards.set(deviceId, mobileNumber);
  }

  signOut(deviceId: string): void {
    this.numbers.delete(deviceId);
  }

  idsOf(mobileNumber: string): string[] {
    return [...this.numbers].filter(([, number]) => number === mobileNumber).map(([id]) => id);
  }

  listen(deviceId: string, stream: ServerResponse): void {
    const streams = this.streams.get(deviceId) ?? new Set();
    this.streams.set(deviceId, streams.add(stream));
    stream.on('close', () => streams.delete(stream));
  }

  send(deviceId: string, event: DeviceEvent): void {
    for (const stream of this.streams.get(deviceId) ?? []) {
      stream.write(`data: ${JSON.stringify(event)}\n\n`);
    }
  }

  sendTo(mobileNumber: string, event: DeviceEvent): void {
    for (const deviceId of this.idsOf(mobileNumber)) this.send(deviceId, event);
  }

  sendSms(mobileNumber: string, message: string): void {
    for (const [deviceId, number] of this.simCards) {
      if (number === mobileNumber) this.send(deviceId, { type: 'sms', text: message });
    }
  }

  broadcast(event: DeviceEvent): void {
    for (const deviceId of this.streams.keys()) this.send(deviceId, event);
  }

  setLaunch(deviceId: string, launch: Launch): void {
    this.launches.set(deviceId, launch);
  }

  takeLaunch(deviceId: string): Launch {
    const launch = this.launches.get(deviceId) ?? {};
    this.launches.delete(deviceId);
    return launch;
  }

  /** The event streams stay open. */
  reset(): void {
    this.numbers.clear();
    this.simCards.clear();
    this.launches.clear();
  }

  close(): void {
    for (const streams of this.streams.values()) for (const stream of streams) stream.end();
  }
}
