import { secrets } from './index.web';

jest.mock('./getMasterKey', () => {
  const key = crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  return { getMasterKey: () => key };
});

const kept = new Map<string, string>();
Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
    removeItem: (key: string) => kept.delete(key),
  },
});

const place = (key: string) => [...kept.keys()].find((each) => each.endsWith(key)) ?? '';

beforeEach(() => kept.clear());

test('a browser keeps a secret, and nowhere in the clear', async () => {
  await secrets.set('accesstoken', 'abc ₹ 123');
  expect(await secrets.get('accesstoken')).toBe('abc ₹ 123');
  expect([...kept.values()].map(atob).join()).not.toContain('abc');
});

test('a secret removed just after it was set stays away', async () => {
  await Promise.all([secrets.set('accesstoken', 'abc'), secrets.remove(['accesstoken'])]);
  expect(await secrets.get('accesstoken')).toBeNull();
  expect(kept.size).toBe(0);
});

test('what was changed or put in the place of another does not open', async () => {
  await secrets.set('accesstoken', 'abc');
  await secrets.set('refreshtoken', 'def');
  kept.set(place('accesstoken'), kept.get(place('refreshtoken')) ?? '');
  kept.set(place('refreshtoken'), 'nonsense');
  expect(await secrets.get('accesstoken')).toBeNull();
  expect(await secrets.get('refreshtoken')).toBeNull();
});
