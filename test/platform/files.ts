import type { Files } from '../../src/platform/files/types';
import { mockFunctions } from './mockFunctions';

export const files = mockFunctions<Files>({
  download: async ({ fileName }) => `/pictures/${fileName}`,
  cachePicture: async () => {},
  findPicture: async () => undefined,
  savePicture: (_url, fileName) => ({
    done: Promise.resolve(`/pictures/${fileName}`),
    cancel() {},
  }),
  open: async () => {},
  readBase64: async () => 'c3RvcmVk',
  getSize: async () => 1_000,
  isOwnApk: async () => true,
  remove: async () => {},
});
