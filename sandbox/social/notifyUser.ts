import { pushTexts } from '../devices';
import type { Sandbox } from '../sandbox';
import type { User } from '../users/users';

export function push(sandbox: Sandbox, to: User, data: object): void {
  sandbox.devices.sendTo(to.mobileNumber, { type: 'push', data: pushTexts(data) });
}

interface Notification extends Record<string, unknown> {
  title: string;
  body: string;
  largeIcon: string;
}

/**
 * Adds a notification to the user's list, and sends a push message unless the user has disabled
 * this kind.
 */
export function notifyUser(
  sandbox: Sandbox,
  to: User,
  notification: Notification,
  kind?: 'rivalRequests' | 'leagueInvites',
): void {
  const { title, body: message, largeIcon: image } = notification;
  sandbox.world.social.notifications.add(to, { title, message, image });
  if (kind && to.details.preferences?.[kind] === false) return;
  push(sandbox, to, notification);
}
