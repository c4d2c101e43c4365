import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/analytics';
import { ignoreErrors } from '../ignoreErrors';
import type { Analytics } from './types';

export const analytics: Analytics = {
  setCollectionEnabled: (enabled) =>
    ignoreErrors(() => setAnalyticsCollectionEnabled(getAnalytics(), enabled)),
  setUserId: (userId) => ignoreErrors(() => setUserId(getAnalytics(), userId)),
  // Firebase accepts no hyphens in names.
  logEvent: (name, properties) =>
    ignoreErrors(() => logEvent(getAnalytics(), name.replaceAll('-', '_'), properties)),
  logScreenView: (screen) =>
    ignoreErrors(() =>
      logEvent(getAnalytics(), 'screen_view', { screen_name: screen, screen_class: screen }),
    ),
  logPurchase: (purchase) => ignoreErrors(() => logEvent(getAnalytics(), 'purchase', purchase)),
};
