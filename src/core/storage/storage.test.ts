import { secrets } from '../../../test/platform/secrets';
import { storage } from '../../../test/platform/storage';

type Storage = typeof import('./storage');
let app: Storage;

// Simulates a restart of the app, with no tokens in memory.
beforeEach(() => {
  jest.restoreAllMocks();
  storage.values.clear();
  secrets.values.clear();
  jest.isolateModules(() => {
    jest.doMock('../../platform/secrets', () => ({ secrets }));
    jest.doMock('../../platform/storage', () => ({ storage }));
    app = jest.requireActual<Storage>('./storage');
  });
});

test('tokens are kept in the secure storage, and all other values outside it', async () => {
  await app.appStorage.set('accesstoken', 'a1');
  await app.appStorage.set('refreshtoken', 'r1');
  await app.appStorage.set('theme', 'dark');
  await app.appStorage.set('userData', '{}');
  expect(secrets.values).toEqual(
    new Map([
      ['accesstoken', 'a1'],
      ['refreshtoken', 'r1'],
    ]),
  );
  expect([...storage.values.keys()]).toEqual(['theme', 'userData']);

  await app.appStorage.remove(['accesstoken', 'userData', 'refreshtoken']);
  expect(secrets.values.size).toBe(0);
  expect([...storage.values.keys()]).toEqual(['theme']);
});

test('a token from the last start is read only once', async () => {
  secrets.values.set('accesstoken', 'stored');
  const read = jest.spyOn(secrets, 'get');
  expect(await app.appStorage.get('accesstoken')).toBe('stored');
  expect(await app.appStorage.get('accesstoken')).toBe('stored');
  expect(read).toHaveBeenCalledTimes(1);
});

test('the secure storage counts as empty until it can be read', async () => {
  secrets.values.set('accesstoken', 'stored');
  jest.spyOn(secrets, 'get').mockRejectedValueOnce(new Error('locked'));
  expect(await app.appStorage.get('accesstoken')).toBeNull();
  expect(await app.appStorage.get('accesstoken')).toBe('stored');
});

test.each([
  ['a write', () => void app.appStorage.set('accesstoken', 'new'), 'new'],
  ['a removal', () => void app.appStorage.remove(['accesstoken']), null],
])(
  '%s is visible immediately, even to a read that is in progress',
  async (_what, change, expected) => {
    let finishRead = (_text: string) => {};
    jest.spyOn(secrets, 'get').mockReturnValueOnce(
      new Promise((resolve) => {
        finishRead = resolve;
      }),
    );
    const underWay = app.appStorage.get('accesstoken');
    change();
    expect(await app.appStorage.get('accesstoken')).toBe(expected);
    finishRead('old');
    expect(await underWay).toBe(expected);
    expect(await app.appStorage.get('accesstoken')).toBe(expected);
  },
);

test('a slow write does not restore a removed token, and a failed one does not block others', async () => {
  const { set } = secrets;
  jest.spyOn(secrets, 'set').mockImplementationOnce(async (key, text) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await set(key, text);
    throw new Error('full');
  });
  const written = app.appStorage.set('refreshtoken', 'late');
  const removed = app.appStorage.remove(['refreshtoken']);
  await expect(written).rejects.toThrow('full');
  await removed;
  expect(secrets.values.size).toBe(0);
});

test.each([
  ['a missing item', undefined, {}],
  ['an object', '{"done":true}', { done: true }],
  ['an array', '[1,2]', [1, 2]],
  ['null', 'null', null],
  ['invalid JSON', '{"done"', {}],
])('%s is read from the storage', async (_what, text, expected) => {
  if (text !== undefined) await app.storeData('ratingObj', text);
  expect(await app.getAsyncStorageItem('ratingObj')).toEqual(expected);
});

test('a storage error does not throw', async () => {
  jest.spyOn(storage, 'set').mockRejectedValue(new Error('full'));
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('gone'));
  await expect(app.storeData('ratingObj', '{}')).resolves.toBeUndefined();
  expect(await app.getAsyncStorageItem('ratingObj')).toEqual({});
});
