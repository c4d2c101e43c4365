import { clubRoomId } from '../../core/chatRooms';
import type { Id } from '../../core/records/id';
import { store } from '../../core/store';
import { notifications } from '../../platform/notifications';
import { notifeeInstance } from '../clubs';

const CHANNEL_ID = '1';
const NOTIFICATION_ID = 'clubtalk';

const channelCreated = notifications
  .createChannel({ id: CHANNEL_ID, name: 'ZvClubTalk', noVibration: true })
  .catch(() => {});

/** The club that talks, and since when the user is in it. */
export interface TalkingClub {
  id: Id;
  name?: string;
  picture?: string;
  since: number;
}

/** Shown for as long as the talk lasts, so that the phone lets it go on. */
export async function showClubTalkNotification({ id, name, since }: TalkingClub): Promise<void> {
  const isMuted = store.getState().socialReducer.audioAgora;
  store.dispatch(notifeeInstance({ notificationId: NOTIFICATION_ID }));
  await channelCreated;
  await notifications.show({
    id: NOTIFICATION_ID,
    title: name,
    body: 'Club talk is in progress',
    channel: CHANNEL_ID,
    // The same as a message about the talk, so that a tap leads where that would lead.
    data: { notificationData: JSON.stringify({ tag: `${clubRoomId(id)}_talk` }) },
    opensApp: { pressId: 'defaultClubtalk' },
    actions: [
      { id: 'Leave', title: '<b>Disconnect</b>' },
      { id: 'IsMute', title: isMuted ? '<b>Unmute</b>' : '<b>Mute</b>' },
    ],
    talk: { color: '#ff0000', since },
  });
}

export const isTalkNotificationShown = (): boolean =>
  store.getState().socialReducer.notifeeInstance.notificationId !== undefined;

export async function hideTalkNotification(): Promise<void> {
  store.dispatch(notifeeInstance({}));
  await notifications.stopForegroundService().catch(() => {});
}
