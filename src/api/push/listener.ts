import type { MissionProgressNotice } from '../../core/records/user';
import { store } from '../../core/store';
import { notifications } from '../../platform/notifications';
import { push } from '../../platform/push';
import type { PushMessage } from '../../platform/push/types';
import { actions } from '..';
import { isRecipient, parseObject, readCurrentUser } from './message';
import { announcement } from './notificationContents';
import { onMessageReceived } from './received';
import { clearShownChats } from './shownChats';

type OnMission = (mission: MissionProgressNotice) => void;

const missionListeners = new Set<OnMission>();

/**
 * Calls the listener with the progress of the season's missions while the app is open. Returns a
 * function that ends this.
 */
export function subscribeToMissionProgress(onMission: OnMission): () => void {
  missionListeners.add(onMission);
  return () => void missionListeners.delete(onMission);
}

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

/** Handles messages while the app is open. Returns a function that ends this. */
export function subscribeToPushMessages(): () => void {
  const ignore = () => {};
  // The user can see the chats in the app.
  clearShownChats();
  notifications.cancelAll().catch(ignore);

  return push.subscribe((message) => void handleMessage(message).catch(ignore));
}
