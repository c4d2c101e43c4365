import { device } from '../../../test/platform/device';
import { dialogs } from '../../../test/platform/dialogs';
import { permissions } from '../../../test/platform/permissions';
import { appStorage, storeData } from '../../core/storage/storage';
import { PermissionSetting } from './PermissionSetting';
import { requestSettingsPermission } from './requestSettingsPermission';

beforeEach(() => {
  jest.clearAllMocks();
  device.apiLevel = 34;
});

test('after three refusals of a permission, the user is led to the settings', async () => {
  await storeData('RECORD_AUDIO', 'not JSON');
  await PermissionSetting('RECORD_AUDIO');
  for (let refusal = 1; refusal <= 3; refusal++) await PermissionSetting('READ_CONTACTS');
  expect(dialogs.alert).not.toHaveBeenCalled();
  expect(await appStorage.get('READ_CONTACTS')).toBe('3');
  expect(await appStorage.get('RECORD_AUDIO')).toBe('1');

  await PermissionSetting('READ_CONTACTS');
  await PermissionSetting('READ_CONTACTS');
  expect(dialogs.alert).toHaveBeenCalledTimes(2);
  expect(dialogs.alert.mock.lastCall?.slice(0, 2)).toEqual([
    'Allow Zorvani to access your CONTACTS',
    'Go to Permission and turn on CONTACTS',
  ]);
  expect(await appStorage.get('READ_CONTACTS')).toBe('3');
});

test('refusals are not counted before Android 11', async () => {
  device.apiLevel = 29;
  await PermissionSetting('WRITE_EXTERNAL_STORAGE');
  expect(await appStorage.get('WRITE_EXTERNAL_STORAGE')).toBeNull();
});

const gallery = { permission: 'READ_EXTERNAL_STORAGE', permissionName: 'Storage' } as const;
const camera = { permission: 'CAMERA', cameraPermission: true, permissionName: 'Camera' } as const;

test.each([
  [34, gallery, 'READ_MEDIA_IMAGES', 'granted', false],
  [32, gallery, 'READ_EXTERNAL_STORAGE', 'granted', false],
  [34, camera, 'CAMERA', 'denied', true],
  [34, camera, 'CAMERA', 'never_ask_again', true],
] as const)(
  'on API level %i, %j requests %s; if that is %s, refused is %s',
  async (apiLevel, request, asked, response, isRefused) => {
    device.apiLevel = apiLevel;
    permissions.request.mockResolvedValueOnce(response);
    expect(await requestSettingsPermission(request)).toBe(isRefused);
    expect(permissions.request).toHaveBeenCalledWith(asked);
    expect(dialogs.alert).toHaveBeenCalledTimes(isRefused ? 1 : 0);
  },
);
