import { memoryStore } from '../../../test/platform/memoryStore';
import { withMemory } from './withMemory';

jest.mock('../crashLog', () => ({ crashLog: { recordError: () => {} } }));

const phone = memoryStore();
let storage = withMemory(phone);

// Simulates a restart of the app.
beforeEach(() => {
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
  await storage.remove(['refreshtoken']);
  expect(phone.values.size).toBe(0);
});

const fail = () => Promise.reject(new Error('database or disk is full'));
const hang = () => new Promise<never>(() => {});

test.each([
  ['is full', fail],
  ['never answers', hang],
])('while the phone %s, the app keeps its values and does not wait for long', async (_, fault) => {
  jest.useFakeTimers();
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
  jest.useRealTimers();
  expect(read).toEqual([null, '{}', null]);
});
