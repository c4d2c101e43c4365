import { secrets } from '../../../test/platform/secrets';
import { storage } from '../../../test/platform/storage';
import { appStorage, getAsyncStorageItem, storeData } from './storage';

beforeEach(() => {
  jest.restoreAllMocks();
  storage.values.clear();
  secrets.values.clear();
});

test('tokens are kept in the secure storage, and all other values outside it', async () => {
  await storeData('accesstoken', 'a1');
  await storeData('refreshtoken', 'r1');
  await storeData('theme', 'dark');
  await storeData('userData', '{}');
  expect(secrets.values).toEqual(
    new Map([
      ['accesstoken', 'a1'],
      ['refreshtoken', 'r1'],
    ]),
  );
  expect([...storage.values.keys()]).toEqual(['theme', 'userData']);

  await appStorage.remove(['accesstoken', 'userData', 'refreshtoken']);
  expect(secrets.values.size).toBe(0);
  expect([...storage.values.keys()]).toEqual(['theme']);
});

test.each([
  ['a missing item', undefined, {}],
  ['an object', '{"done":true}', { done: true }],
  ['an array', '[1,2]', [1, 2]],
  ['null', 'null', null],
  ['invalid JSON', '{"done"', {}],
])('%s is read from the storage', async (_what, text, expected) => {
  if (text !== undefined) await storeData('ratingObj', text);
  expect(await getAsyncStorageItem('ratingObj')).toEqual(expected);
});
