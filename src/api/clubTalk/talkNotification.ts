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

/** The club whose voice room the user is in, and since when. In ms. */
export interface TalkingClub {
  id: Id;
  name?: string;
  picture?: string;
  since: number;
}

/** Android lets the app use the microphone in the background as long as this is shown. */
export async function showClubTalkNotification(club: TalkingClub): Promise<void> {
  const { id, name, since } = club;
  const isMuted = store.getState().socialReducer.audioAgora;
  store.dispatch(notifeeInstance({ notificationId: NOTIFICATION_ID }));
  await channelCreated;
  await notifications.show({
    id: NOTIFICATION_ID,
    title: name,
    body: 'Club talk is in progress',
    channel: CHANNEL_ID,
    // Like a push message about the voice room, so that a tap opens the same screen.
    data: { notificationData: JSON.stringify({ tag: `${clubRoomId(id)}_talk` }) },
    opensApp: { pressId: 'defaultClubtalk' },
    actions: [
      { id: 'Leave', title: '<b>Disconnect</b>' },
      { id: 'IsMute', title: isMuted ? '<b>Unmute</b>' : '<b>Mute</b>' },
    ],
    voiceRoom: { color: '#ff0000', since },
  });
  // After two quick taps, the notification of the first one may appear last.
  if (isMuted !== store.getState().socialReducer.audioAgora) await showClubTalkNotification(club);
}

export const isTalkNotificationShown = (): boolean =>
  store.getState().socialReducer.notifeeInstance.notificationId !== undefined;

export async function hideTalkNotification(): Promise<void> {
  store.dispatch(notifeeInstance({}));
  await notifications.stopForegroundService().catch(() => {});
}
