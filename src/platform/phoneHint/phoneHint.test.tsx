/*
 * Lets the request for a number resolve, reject or stay pending, and expects one result each time.
 * The app state listeners are collected in a set, through which the test plays the app leaving and
 * returning.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { requestHint } from 'react-native-otp-verify';

import { phoneHint } from './index';
import type { PhoneSelected } from './types';

jest.mock('react-native-otp-verify', () => ({ requestHint: jest.fn() }));

const never = new Promise<string>(() => {});

test.each<[string, () => Promise<string>, PhoneSelected]>([
  [
    'a selected number',
    async () => '+919876543210',
    { credential: '+919876543210', resultCode: -1 },
  ],
  ['a phone without numbers', () => Promise.reject(new Error()), { resultCode: 1001 }],
  ['a closed list', () => never, { resultCode: 1001 }],
])('%s is reported once', async (_, response, selected) => {
  const watchers = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, watcher) => {
    watchers.add(watcher);
    return { remove: () => watchers.delete(watcher) };
  });
  jest.mocked(requestHint).mockImplementation(response);
  const listener = jest.fn();
  const unsubscribe = phoneHint.subscribe(listener);

  phoneHint.phoneSelection();
  // Lets the promise callbacks run before the app becomes active, the order in which a phone
  // reports a selected number.
  await new Promise((resolve) => setTimeout(resolve));
  // For the closed list, the first "active" gives the result. The second would report it again if
  // the listener were still in the set.
  for (const state of ['background', 'active', 'active'] as const) {
    watchers.forEach((notify) => notify(state));
  }
  unsubscribe();
  expect(listener.mock.calls).toEqual([[selected]]);
});
