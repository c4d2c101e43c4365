import { PermissionsAndroid } from 'react-native';

import { device } from '../../../test/platform/device';
import { permissions } from './index';

jest.mock('../device', () => jest.requireActual('../../../test/platform/device'));

const ask = jest.spyOn(PermissionsAndroid, 'request');
jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);

test.each([
  [32, 'WRITE_EXTERNAL_STORAGE', true],
  [33, 'WRITE_EXTERNAL_STORAGE', false],
  [32, 'POST_NOTIFICATIONS', false],
  [33, 'POST_NOTIFICATIONS', true],
  [34, 'CAMERA', true],
] as const)('API level %i, %s: the user is asked: %s', async (apiLevel, permission, isAsked) => {
  device.apiLevel = apiLevel;
  ask.mockReset().mockResolvedValue('denied');
  expect(await permissions.check(permission)).toBe(!isAsked);
  expect(await permissions.request(permission)).toBe(isAsked ? 'denied' : 'granted');
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0);
});

test('the exact location is asked for together with the rough one, and its own answer counts', async () => {
  const { ACCESS_FINE_LOCATION: exact, ACCESS_COARSE_LOCATION: rough } =
    PermissionsAndroid.PERMISSIONS;
  const askBoth = jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockResolvedValue({ [exact]: 'denied', [rough]: 'granted' } as never);
  expect(await permissions.request('ACCESS_FINE_LOCATION')).toBe('denied');
  expect(askBoth).toHaveBeenCalledWith([exact, rough]);
});
