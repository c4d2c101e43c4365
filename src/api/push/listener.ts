import type { MissionProgressNotice } from '../../core/records/user';
import { store } from '../../core/store';
import { notifications } from '../../platform/notifications';
import { push } from '../../platform/push';
import type { PushMessage } from '../../platform/push/types';
import { actions } from '..';
import { clearShownChats } from './shownChats';
import { isRecipient, parseObject, readCurrentUser } from './message';
import { announcement } from './notificationContents';
import { onMessageReceived } from './received';

type OnMission = (mission: MissionProgressNotice) => void;

const missionListeners = new Set<OnMission>();

/** Tells how far the season's missions are, as messages say it while the user is in the app. */
export function subscribeToMissionProgress(onMission: OnMission): () => void {
  missionListeners.add(onMission);
  return () => void missionListeners.delete(onMission);
}

/** What a message comes to while the user is in the app. */
async function handleMessage({ notification, data }: PushMessage): Promise<void> {
  const { type, category, streak } = data;
  if (category === 'season_mission' || streak) {
    if (category === 'season_mission' && streak)
      missionListeners.forEach((listener) => listener(parseObject(streak)));
  } else if (type === 'league_offer_modal') {
    actions.showErrorMessage({
      title: notification?.title,
      description: notification?.body ?? '',
      type,
      isSuccess: true,
      offer_data: { ...data },
    });
  } else if (
    type === 'chat' ||
    type === 'lineup_out' ||
    category === 'friend_request' ||
    category === 'accept_friend'
  ) {
    await onMessageReceived(data, store.getState().socialReducer.chatForeground);
  } else if (notification?.title || notification?.body || (data.title && data.body)) {
    if (!isRecipient(data, await readCurrentUser())) return;
    const { title = data.title, body = data.body } = notification ?? {};
    await notifications.show({ ...announcement(data), title, body });
  }
}

/** Shows the messages that arrive while the user is in the app. */
export function subscribeToPushMessages(): () => void {
  const ignore = () => {};
  // Whoever is here sees the chats themselves.
  clearShownChats();
  notifications.cancelAll().catch(ignore);

  return push.subscribe((message) => void handleMessage(message).catch(ignore));
}
