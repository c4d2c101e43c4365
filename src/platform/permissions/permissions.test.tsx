/*
 * Checks which permissions reach Android at which API level, and which are requested in pairs.
 * Each row sets the level on a fake device and replaces the system's answers, so the results show
 * what the module itself decides.
 */
import { PermissionsAndroid } from 'react-native';

import { device } from '../../../test/platform/device';
import { permissions } from './index';

jest.mock('../device', () => jest.requireActual('../../../test/platform/device'));

const request = jest.spyOn(PermissionsAndroid, 'request');
// The system grants nothing here, so `check` can return true only for a permission that the API
// level doesn't need.
jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);

test.each([
  [32, 'WRITE_EXTERNAL_STORAGE', true],
  [33, 'WRITE_EXTERNAL_STORAGE', false],
  [32, 'POST_NOTIFICATIONS', false],
  [33, 'POST_NOTIFICATIONS', true],
  [34, 'CAMERA', true],
  [30, 'RECORD_AUDIO', true],
] as const)(
  'on API level %i, requesting %s asks the user: %s',
  async (apiLevel, permission, isAsked) => {
    device.apiLevel = apiLevel;
    // The spy is shared by all rows, so the calls of the previous row must be cleared before they
    // are counted.
    request.mockReset().mockResolvedValue('denied');
    // Example: WRITE_EXTERNAL_STORAGE is not needed on level 33, so `check` is true and `request`
    // returns "granted" without a call to the system. On level 32, the system is asked once and
    // its "denied" comes back.
    expect(await permissions.check(permission)).toBe(!isAsked);
    expect(await permissions.request(permission)).toBe(isAsked ? 'denied' : 'granted');
    expect(request).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  },
);

test.each([
  [34, 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'],
  [31, 'RECORD_AUDIO', 'BLUETOOTH_CONNECT'],
] as const)(
  'on API level %i, %s is requested with %s and returns its own result',
  async (apiLevel, permission, companion) => {
    device.apiLevel = apiLevel;
    const { [permission]: name, [companion]: other } = PermissionsAndroid.PERMISSIONS;
    const askBoth = jest.spyOn(PermissionsAndroid, 'requestMultiple');
    // The two answers always differ, and both orders are tried. Returning the companion's answer,
    // or combining the two, would fail in at least one round.
    for (const [ownResponse, companionResponse] of [
      ['denied', 'granted'],
      ['granted', 'denied'],
    ] as const) {
      askBoth.mockResolvedValue({ [name]: ownResponse, [other]: companionResponse } as never);
      expect(await permissions.request(permission)).toBe(ownResponse);
      expect(askBoth).toHaveBeenLastCalledWith([name, other]);
    }
  },
);
