import { addUpdatesStateChangeListener } from 'expo-updates';
import { createEmitter } from '../emitter';
import { notifications } from '../notifications';
import { ignoreErrors } from '../ignoreErrors';
import { formatLineup } from './formatLineup';
import type { InAppUpdateModule, LineupNotificationModule, SubscribeNative } from './types';

// Apart from the rest, since the file library is not needed while the app starts.
export { ClearCacheModule } from './cache';

/** The notification channel of the app's news. */
const NEWS_CHANNEL = '2';

export const zvNotifCustom: LineupNotificationModule = {
  trigger: (request, fallback) =>
    notifications
      .show({
        title: request.title,
        body: formatLineup(request),
        data: { notificationData: request.eventData },
        channel: NEWS_CHANNEL,
        largeIcon: request.teamImg1 || request.teamImg2,
        opensApp: true,
      })
      .catch(fallback),
  onBackPressed() {},
};

const storeUpdates = createEmitter<void>();

export const InAppUpdate: InAppUpdateModule = {
  // The store answers only those who have the app from it.
  checkUpdate: () =>
    ignoreErrors(async () => {
      const { checkForUpdate } = await import('expo-in-app-updates');
      const { updateAvailable } = await checkForUpdate();
      if (updateAvailable) storeUpdates.emit();
    }),
};

/** Here the line-up notification is one like the others, and its tap is told with theirs. */
export const subscribeNative: SubscribeNative = (event, listener) => {
  if (event === 'playstoreUpdateAvailable') return storeUpdates.subscribe(() => listener());
  if (event === 'zvNotifEvent') return () => {};
  const subscription = addUpdatesStateChangeListener(
    ({ context }) => context.isUpdatePending && listener(),
  );
  return () => subscription.remove();
};
