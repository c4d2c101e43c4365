import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/analytics';
import { quietly } from '../quietly';
import type { Analytics } from './types';

export const analytics: Analytics = {
  setCollectionEnabled: (enabled) =>
    quietly(() => setAnalyticsCollectionEnabled(getAnalytics(), enabled)),
  setUserId: (userId) => quietly(() => setUserId(getAnalytics(), userId)),
  // The service knows no names with hyphens.
  logEvent: (name, properties) =>
    quietly(() => logEvent(getAnalytics(), name.replaceAll('-', '_'), properties)),
  logScreenView: (screen) =>
    quietly(() =>
      logEvent(getAnalytics(), 'screen_view', { screen_name: screen, screen_class: screen }),
    ),
  logPurchase: (purchase) => quietly(() => logEvent(getAnalytics(), 'purchase', purchase)),
};
