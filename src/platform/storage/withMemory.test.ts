import { memoryStore } from '../../../test/platform/memoryStore';
import { withMemory } from './withMemory';

jest.mock('../crashLog', () => ({ crashLog: { recordError: () => {} } }));

const phone = memoryStore();
let storage = withMemory(phone);

// Simulates a restart of the app.
beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
  phone.values.clear();
  storage = withMemory(phone);
});

test('a value from the last start is read only once', async () => {
  phone.values.set('accesstoken', 'stored');
  const read = jest.spyOn(phone, 'get');
  expect(await storage.get('accesstoken')).toBe('stored');
  expect(await storage.get('accesstoken')).toBe('stored');
  expect(read).toHaveBeenCalledTimes(1);
});

test('a storage counts as empty until it can be read', async () => {
  phone.values.set('accesstoken', 'stored');
  jest.spyOn(phone, 'get').mockRejectedValueOnce(new Error('locked'));
  expect(await storage.get('accesstoken')).toBeNull();
  expect(await storage.get('accesstoken')).toBe('stored');
});

test.each([
  ['a write', () => void storage.set('accesstoken', 'new'), 'new'],
  ['a removal', () => void storage.remove(['accesstoken']), null],
])(
  '%s is visible immediately, even to a read that is in progress',
  async (_what, change, expected) => {
    let finishRead = (_text: string) => {};
    jest.spyOn(phone, 'get').mockReturnValueOnce(
      new Promise((resolve) => {
        finishRead = resolve;
      }),
    );
    const underWay = storage.get('accesstoken');
    change();
    expect(await storage.get('accesstoken')).toBe(expected);
    finishRead('old');
    expect(await underWay).toBe(expected);
    expect(await storage.get('accesstoken')).toBe(expected);
  },
);

test('a slow write does not restore a removed value, and a failed one does not block others', async () => {
  const { set } = phone;
  jest.spyOn(phone, 'set').mockImplementationOnce(async (key, text) => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await set(key, text);
    throw new Error('full');
  });
  void storage.set('refreshtoken', 'late');
  void storage.remove(['refreshtoken']);
  await jest.advanceTimersByTimeAsync(20);
  expect(phone.values.size).toBe(0);
});

const fail = () => Promise.reject(new Error('database or disk is full'));
const hang = () => new Promise<never>(() => {});

test.each([
  ['is full', fail],
  ['never responds', hang],
])('while the phone %s, the app keeps its values and does not wait for long', async (_, fault) => {
  for (const method of ['get', 'set', 'remove'] as const)
    jest.spyOn(phone, method).mockImplementation(fault);
  const read: (string | null)[] = [];
  const use = async () => {
    read.push(await storage.get('userData'));
    await storage.set('userData', '{}');
    read.push(await storage.get('userData'));
    await storage.remove(['userData']);
    read.push(await storage.get('userData'));
  };
  void use();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(read).toEqual([null, '{}', null]);
});

test('what could not be written or removed is saved once the phone has space again', async () => {
  phone.values.set('accesstoken', 'of the last user');
  jest.spyOn(phone, 'set').mockImplementationOnce(fail);
  jest.spyOn(phone, 'remove').mockImplementationOnce(fail);
  void storage.remove(['accesstoken', 'refreshtoken']);
  void storage.set('userData', '{}');
  await jest.advanceTimersByTimeAsync(100);
  expect([...phone.values]).toEqual([['accesstoken', 'of the last user']]);
  await jest.advanceTimersByTimeAsync(30_000);
  expect([...phone.values]).toEqual([['userData', '{}']]);
});

test('a write that never ends does not block later ones for long', async () => {
  jest.spyOn(phone, 'set').mockImplementationOnce(hang);
  void storage.set('theme', 'dark');
  void storage.set('userData', '{}');
  await jest.advanceTimersByTimeAsync(15_000);
  expect(phone.values.get('userData')).toBe('{}');
});

test('only the first read waits long for a phone that does not respond', async () => {
  jest.spyOn(phone, 'get').mockImplementation(hang);
  const done = jest.fn();
  const readAll = async () => {
    for (const key of ['accesstoken', 'userData', 'theme', 'fcmToken']) await storage.get(key);
  };
  void readAll().then(done);
  await jest.advanceTimersByTimeAsync(7000);
  expect(done).toHaveBeenCalled();
});
