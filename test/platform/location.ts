import type { Location } from '../../src/platform/location/types';

export const location: jest.Mocked<Location> = {
  isOn: jest.fn(async () => true),
  turnOn: jest.fn(async () => true),
  getPosition: jest.fn(async (_timeout: number) => ({ latitude: 12.97, longitude: 77.59 })),
};
