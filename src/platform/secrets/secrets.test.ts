import { encryptedStorage as secrets } from './index.web';

jest.mock('../crashLog', () => ({}));
jest.mock('./getMasterKey', () => {
  const key = crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  return { getMasterKey: () => key };
});

const storedValues = new Map<string, string>();
Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => storedValues.get(key) ?? null,
    setItem: (key: string, value: string) => storedValues.set(key, value),
    removeItem: (key: string) => storedValues.delete(key),
  },
});

const findStorageKey = (key: string) =>
  [...storedValues.keys()].find((each) => each.endsWith(key)) ?? '';

beforeEach(() => storedValues.clear());

test('a secret is stored encrypted', async () => {
  await secrets.set('accesstoken', 'abc ₹ 123');
  expect(await secrets.get('accesstoken')).toBe('abc ₹ 123');
  expect([...storedValues.values()].map(atob).join()).not.toContain('abc');
});

test('a modified or swapped secret reads as null', async () => {
  await secrets.set('accesstoken', 'abc');
  await secrets.set('refreshtoken', 'def');
  storedValues.set(
    findStorageKey('accesstoken'),
    storedValues.get(findStorageKey('refreshtoken')) ?? '',
  );
  storedValues.set(findStorageKey('refreshtoken'), 'nonsense');
  expect(await secrets.get('accesstoken')).toBeNull();
  expect(await secrets.get('refreshtoken')).toBeNull();
});
