import type { Device } from '../../src/platform/device/types';
import { mockFunctions } from './mockFunctions';

type Writable<Type> = { -readonly [Key in keyof Type]: Type[Key] };

/** Tests may change the properties. */
export const device: Writable<jest.Mocked<Device>> = mockFunctions<Device>({
  os: 'android',
  systemName: 'Android',
  apiLevel: 34,
  brand: 'Test',
  model: 'Phone',
  getUniqueId: () => 'test-device',
  vibrate: () => {},
  openUrl: async () => {},
});
