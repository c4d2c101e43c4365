import { addUpdatesStateChangeListener } from 'expo-updates';
import { createEmitter } from '../emitter';
import { notifications } from '../notifications';
import { ignoreErrors } from '../ignoreErrors';
import { formatLineup } from './formatLineup';
import type { InAppUpdateModule, LineupNotificationModule, SubscribeNative } from './types';

// In a file of its own, since the app starts without the file library.
export { ClearCacheModule } from './cache';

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
  // The Play Store only responds to apps that were installed from it.
  checkUpdate: () =>
    ignoreErrors(async () => {
      const { checkForUpdate } = await import('expo-in-app-updates');
      const { updateAvailable } = await checkForUpdate();
      if (updateAvailable) storeUpdates.emit();
    }),
};

/** On phones, taps on the lineup notification arrive with those of all other notifications. */
export const subscribeNative: SubscribeNative = (event, listener) => {
  if (event === 'playstoreUpdateAvailable') return storeUpdates.subscribe(() => listener());
  if (event === 'zvNotifEvent') return () => {};
  const subscription = addUpdatesStateChangeListener(
    ({ context }) => context.isUpdatePending && listener(),
  );
  return () => subscription.remove();
};
