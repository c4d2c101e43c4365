import { isTourPending, storeTourCompleted, tourKey } from './newUserTour';
import { appStorage, storeData } from './storage';

test.each([
  ['no record', false],
  ['{}', true],
])('the tour is pending if %s is stored: %s', async (stored, expected) => {
  await storeData(tourKey, stored);
  expect(await isTourPending()).toBe(expected);
});

test('the tour is pending from the sign-up to the first joined league', async () => {
  await appStorage.remove([tourKey]);
  expect(await isTourPending()).toBe(false);
  await storeTourCompleted(false);
  expect(await isTourPending()).toBe(true);
  await storeTourCompleted(true);
  expect(await isTourPending()).toBe(false);
});
