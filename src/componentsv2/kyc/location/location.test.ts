import { app } from '../../../../test/platform/app';
import { dialogs } from '../../../../test/platform/dialogs';
import { permissions } from '../../../../test/platform/permissions';
import { http } from '../../../api/http/client';
import { setEventSender } from '../../../core/analytics';
import type { UserData } from '../../../core/records/user';
import { RESTRICTED_STATE_CODES } from '../../../core/restrictedStates';
import {
  CheckLocation,
  isBarredPlace,
  type LocationCheckResult,
  permissionWindow,
  type Place,
} from './checkLocation';
import { type Decision, decideRestriction } from './decideRestriction';

test.each<[Place, boolean, boolean]>([
  [{ country: 'IN', state: 'KA' }, false, false],
  [{ country: 'IN', state: 'TG' }, true, true],
  [{ country: 'IN', state: 'OD' }, true, true],
  [{ country: 'NP', state: 'BA', pincode: '44600' }, false, true],
  [{ country: 'PK', pincode: '190001' }, false, false],
])('%p is barred: %p, in the store build: %p', (place, expected, inStore) => {
  expect(isBarredPlace(place, RESTRICTED_STATE_CODES, false)).toBe(expected);
  expect(isBarredPlace(place, RESTRICTED_STATE_CODES, true)).toBe(inStore);
});

const adult: UserData = { state: 'KA', dob: '1990-01-01' };
const verified: UserData = { ...adult, aadhar_status: 'Verified' };
const allowed: LocationCheckResult = { banned_state: false, state: 'KA' };
const unknownPlace: LocationCheckResult = { banned_state: false, locationError: true };

test.each<[string, UserData, LocationCheckResult, Decision, Decision]>([
  ['checked', verified, allowed, 'go', 'go'],
  ['not checked', adult, allowed, 'unverified', 'aadhaar'],
  ['without a state', { dob: adult.dob }, allowed, 'quickCheck', 'aadhaar'],
  ['in a barred state', verified, { banned_state: true, state: 'TG' }, 'barred', 'barred'],
  ['lost, at home in one', { ...verified, state: 'AP' }, unknownPlace, 'barred', 'barred'],
  ['lost, at home in Odisha', { ...verified, state: 'OD' }, unknownPlace, 'barred', 'barred'],
  ['lost, at home elsewhere', verified, unknownPlace, 'go', 'go'],
])('a deposit of somebody %s', (_, user, result, expected, inStore) => {
  const facts = { user, restricted: RESTRICTED_STATE_CODES, isDeposit: true, isFirst: true };
  expect(decideRestriction(result, { ...facts, isForPlayStore: false })).toBe(expected);
  expect(decideRestriction(result, { ...facts, isForPlayStore: true })).toBe(inStore);
});

setEventSender(async () => {});

test('the settings open for who has refused before, and are offered to who closes the question again', async () => {
  permissions.check.mockResolvedValue(false);
  const requestPermission = (response: 'denied' | 'never_ask_again') => {
    permissions.request.mockResolvedValueOnce(response);
    return permissionWindow();
  };
  await requestPermission('never_ask_again');
  expect(dialogs.alert).not.toHaveBeenCalled();
  await requestPermission('never_ask_again');
  expect(dialogs.alert).toHaveBeenCalledTimes(1);
  await requestPermission('denied');
  expect(app.openSettings).not.toHaveBeenCalled();
  expect(await requestPermission('never_ask_again')).toBe('NEVER_ASK_AGAIN');
  expect(app.openSettings).toHaveBeenCalledTimes(1);
});

test('whoever allows his approximate location only is told that it is not enough', async () => {
  permissions.check.mockImplementation(async (name) => name === 'ACCESS_COARSE_LOCATION');
  permissions.request.mockResolvedValueOnce('denied');
  dialogs.alert.mockClear();
  expect(await permissionWindow()).toBe('NEVER_ASK_AGAIN');
  expect(dialogs.alert.mock.lastCall?.[1]).toContain('exact location');
  permissions.check.mockResolvedValue(true);
});

const mockGeocoder = (parts: Record<string, string>, delay = 0) => {
  const address_components = Object.entries(parts).map(([type, short_name]) => ({
    types: [type],
    short_name,
  }));
  jest.spyOn(http, 'request').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, delay));
    return { status: 200, data: { status: 'OK', results: [{ address_components }] } };
  });
};

test.each<Record<string, string>>([{}, { country: 'IN' }, { administrative_area_level_1: 'KA' }])(
  'a place that is only known as %j is none',
  async (parts) => {
    mockGeocoder(parts);
    const check = CheckLocation(RESTRICTED_STATE_CODES, { onFetching: () => {} });
    expect(await check).toEqual(unknownPlace);
  },
);

test('the name of the place is awaited as long as the place', async () => {
  jest.useFakeTimers();
  mockGeocoder({ administrative_area_level_1: 'TG', country: 'IN' }, 14_000);
  const check = CheckLocation(RESTRICTED_STATE_CODES, { onFetching: () => {} });
  await jest.advanceTimersByTimeAsync(14_000);
  expect(await check).toEqual({ banned_state: true, state: 'TG' });
});
