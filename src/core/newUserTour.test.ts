import { isTourPending, storeTourCompleted, tourKey } from './newUserTour';
import { appStorage } from './storage';

test.each([
  ['no record', false],
  ['{}', true],
])('what was kept as %s means a tour waits: %s', async (stored, expected) => {
  await appStorage.set(tourKey, stored);
  expect(await isTourPending()).toBe(expected);
});

test('a tour waits from the sign-up to the first joined league', async () => {
  await appStorage.remove([tourKey]);
  expect(await isTourPending()).toBe(false);
  await storeTourCompleted(false);
  expect(await isTourPending()).toBe(true);
  await storeTourCompleted(true);
  expect(await isTourPending()).toBe(false);
});
