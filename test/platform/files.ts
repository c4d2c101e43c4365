import type { Files } from '../../src/platform/files/types';
import { recorded } from './recorded';

export const files = recorded<Files>({
  download: async ({ fileName }) => `/pictures/${fileName}`,
  keepPicture: async () => {},
  findPicture: async () => undefined,
  savePicture: (_url, fileName) => ({
    done: Promise.resolve(`/pictures/${fileName}`),
    cancel() {},
  }),
  open: async () => {},
  readBase64: async () => 'c3RvcmVk',
  size: async () => 1_000,
  remove: async () => {},
});
