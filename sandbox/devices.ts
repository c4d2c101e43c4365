import type { ServerResponse } from 'node:http';

export type DeviceEvent =
  | { type: 'push'; data: Record<string, string>; notification?: { title?: string; body?: string } }
  | { type: 'link'; url: string }
  | { type: 'update' }
  | { type: 'sms'; text: string };

/** A push message carries texts only: anything else goes as JSON, and what is absent not at all. */
export const pushTexts = (data: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  );

/** What was tapped while the app was closed. */
interface Launch {
  /** The data of the push message. */
  notification?: Record<string, string>;
  link?: string;
}

/** The phones of this sandbox: browsers that hold a stream of events open. */
export class Devices {
  private readonly streams = new Map<string, Set<ServerResponse>>();
  private readonly numbers = new Map<string, string>();
  /** By device, too. Signing out takes no card out of a phone. */
  private readonly simCards = new Map<string, string>();
  private readonly launches = new Map<string, Launch>();

  /** From now on the device gets what is meant for this mobile number. */
  signIn(deviceId: string, mobileNumber: string): void {
    this.numbers.set(deviceId, mobileNumber);
    this.simCards.set(deviceId, mobileNumber);
  }

  /** The device has signed out. */
  signOut(deviceId: string): void {
    this.numbers.delete(deviceId);
  }

  /** The devices on which this number is signed in. */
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

  /** The app of this device starts next time through a tap on this. */
  setLaunch(deviceId: string, launch: Launch): void {
    this.launches.set(deviceId, launch);
  }

  takeLaunch(deviceId: string): Launch {
    const launch = this.launches.get(deviceId) ?? {};
    this.launches.delete(deviceId);
    return launch;
  }

  /** Forgets everything but the open streams. */
  reset(): void {
    this.numbers.clear();
    this.simCards.clear();
    this.launches.clear();
  }

  close(): void {
    for (const streams of this.streams.values()) for (const stream of streams) stream.end();
  }
}
