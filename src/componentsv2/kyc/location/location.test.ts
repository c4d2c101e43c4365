/*
 * Tests the location check from the barred places and the decision after a check to the permission
 * prompt and the geocoder's answers. Platform modules and HTTP are replaced by mocks, whose state
 * carries over from one test to the next. The later tests therefore depend on their order: the
 * permission tests leave the permission granted for the geocoder tests.
 */
import { app } from '../../../../test/platform/app';
import { dialogs } from '../../../../test/platform/dialogs';
import { permissions } from '../../../../test/platform/permissions';
import { http } from '../../../api/http/client';
import { setEventSender } from '../../../core/analytics';
import { RESTRICTED_STATE_CODES } from '../../../core/money/restrictedStates';
import type { UserData } from '../../../core/records/user';
import {
  CheckLocation,
  isBarredPlace,
  type LocationCheckResult,
  permissionWindow,
  type Place,
} from './checkLocation';
import { type Decision, decideRestriction } from './decideRestriction';

// Columns: the place, whether it is barred in the ordinary build, and whether it is in the Play
// Store build. The last two rows are both abroad: 44600 has five digits and does not match the
// pincode pattern, while 190001 does and is let through.
test.each<[Place, boolean, boolean]>([
  [{ country: 'IN', state: 'KA' }, false, false],
  [{ country: 'IN', state: 'TG' }, true, true],
  [{ country: 'IN', state: 'OD' }, true, true],
  [{ country: 'NP', state: 'BA', pincode: '44600' }, false, true],
  [{ country: 'PK', pincode: '190001' }, false, false],
])('%p is barred: %p, in the Play Store build: %p', (place, expected, inStore) => {
  expect(isBarredPlace(place, RESTRICTED_STATE_CODES, false)).toBe(expected);
  expect(isBarredPlace(place, RESTRICTED_STATE_CODES, true)).toBe(inStore);
});

const adult: UserData = { state: 'KA', dob: '1990-01-01' };
const verified: UserData = { ...adult, aadhar_status: 'Verified' };
const allowed: LocationCheckResult = { banned_state: false, state: 'KA' };
/**
 * The same value `CheckLocation` returns when it fails, so the geocoder tests below compare with
 * it, too.
 */
const unknownPlace: LocationCheckResult = { banned_state: false, locationError: true };

// The two decisions are those of the ordinary build and of the Play Store build. A missing state
// leads to 'quickCheck' only in the former; the latter asks for Aadhaar instead.
test.each<[string, UserData, LocationCheckResult, Decision, Decision]>([
  ['from a verified user', verified, allowed, 'go', 'go'],
  ['from an unverified user', adult, allowed, 'unverified', 'aadhaar'],
  ['from a user without a state', { dob: adult.dob }, allowed, 'quickCheck', 'aadhaar'],
  ['from a barred state', verified, { banned_state: true, state: 'TG' }, 'barred', 'barred'],
  [
    'from an unknown place by a user from Andhra Pradesh',
    { ...verified, state: 'AP' },
    unknownPlace,
    'barred',
    'barred',
  ],
  [
    'from an unknown place by a user from Odisha',
    { ...verified, state: 'OD' },
    unknownPlace,
    'barred',
    'barred',
  ],
  ['from an unknown place by a user from an allowed state', verified, unknownPlace, 'go', 'go'],
])('a deposit %s leads to the right next step', (_, user, result, expected, inStore) => {
  // The decision 'aadhaar' needs both a deposit and a first check.
  const facts = { user, restricted: RESTRICTED_STATE_CODES, isDeposit: true, isFirst: true };
  expect(decideRestriction(result, { ...facts, isForPlayStore: false })).toBe(expected);
  expect(decideRestriction(result, { ...facts, isForPlayStore: true })).toBe(inStore);
});

setEventSender(async () => {});

// The four requests build on each other, because `permissionWindow` remembers a dismissed prompt
// in a module variable and an answered one in storage.
test('settings open after a refusal, and are offered after a second closed prompt', async () => {
  // Also denies the approximate location, whose branch would otherwise return before the refusals
  // are looked at.
  permissions.check.mockResolvedValue(false);
  const requestPermission = (response: 'denied' | 'never_ask_again') => {
    permissions.request.mockResolvedValueOnce(response);
    return permissionWindow();
  };
  // Nothing was answered or dismissed yet, so this counts as a closed prompt and is only
  // remembered.
  await requestPermission('never_ask_again');
  expect(dialogs.alert).not.toHaveBeenCalled();
  await requestPermission('never_ask_again');
  expect(dialogs.alert).toHaveBeenCalledTimes(1);
  // A real answer is stored. From now on, 'never_ask_again' counts as a permanent refusal and
  // opens the settings directly.
  await requestPermission('denied');
  expect(app.openSettings).not.toHaveBeenCalled();
  expect(await requestPermission('never_ask_again')).toBe('NEVER_ASK_AGAIN');
  expect(app.openSettings).toHaveBeenCalledTimes(1);
});

test('an approximate location is not enough', async () => {
  permissions.check.mockImplementation(async (name) => name === 'ACCESS_COARSE_LOCATION');
  permissions.request.mockResolvedValueOnce('denied');
  // Forgets the alert of the previous test, so that `lastCall` can only come from this one.
  dialogs.alert.mockClear();
  expect(await permissionWindow()).toBe('NEVER_ASK_AGAIN');
  expect(dialogs.alert.mock.lastCall?.[1]).toContain('exact location');
  // The tests below need the permission to get past the first step of `CheckLocation`.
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

// Each address lacks the country, or the state within India. `reverseGeocodeState` then throws,
// and `CheckLocation` turns the error into an unknown location.
test.each<Record<string, string>>([{}, { country: 'IN' }, { administrative_area_level_1: 'KA' }])(
  'an address with only %j counts as an unknown location',
  async (parts) => {
    mockGeocoder(parts);
    const check = CheckLocation(RESTRICTED_STATE_CODES, { onFetching: () => {} });
    expect(await check).toEqual(unknownPlace);
  },
);

// 14 seconds is just within the limit of 15 seconds for the address. Fake timers must be installed
// before the check starts, or the mock would really wait.
test('a response of the geocoder after 14 seconds is used', async () => {
  jest.useFakeTimers();
  mockGeocoder({ administrative_area_level_1: 'TG', country: 'IN' }, 14_000);
  const check = CheckLocation(RESTRICTED_STATE_CODES, { onFetching: () => {} });
  await jest.advanceTimersByTimeAsync(14_000);
  expect(await check).toEqual({ banned_state: true, state: 'TG' });
});
