import { applyKey } from './applyKey';

test.each([
  ['', '0', true, undefined],
  ['', '00', true, undefined],
  ['', '5', true, '5'],
  ['', '00', false, '00'],
  ['5', '00', true, '500'],
  ['5', 'backspace', true, ''],
  ['', 'backspace', true, ''],
] as const)(
  'after "%s", the key %s with leading zeros ignored: %s results in "%s"',
  (text, key, isAmount, next) => {
    expect(applyKey(text, key, isAmount)).toBe(next);
  },
);
