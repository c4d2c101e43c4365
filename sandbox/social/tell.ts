import type { Sandbox } from '../server';
import type { User } from '../users/users';

/** The data of a push message. It arrives as texts: what is none goes as JSON, the absent not at all. */
export type PushData = Record<string, unknown>;

export function push(sandbox: Sandbox, to: User, data: PushData): void {
  const texts = Object.entries(data)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]);
  const message = Object.fromEntries(texts) as Record<string, string>;
  sandbox.devices.sendTo(to.mobileNumber, { type: 'push', data: message });
}

interface News extends PushData {
  title: string;
  body: string;
  largeIcon: string;
}

/** Goes into the list of notifications and to the phones; these can be told to keep quiet. */
export function tell(
  sandbox: Sandbox,
  to: User,
  news: News,
  kind?: 'rivalRequests' | 'leagueInvites',
): void {
  const { title, body: message, largeIcon: image } = news;
  sandbox.world.social.notifications.add(to, { title, message, image });
  if (kind && to.details.preferences?.[kind] === false) return;
  push(sandbox, to, news);
}
