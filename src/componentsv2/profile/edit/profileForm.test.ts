import { passwordFaults, type Entry } from './passwords';
import { changesOf, emptyFields, formOf, hasNoSuchDay } from './profileForm';

test('a form differs from the stored profile as soon as the user would lose something', () => {
  const stored = formOf({ name: 'Asha', dob: '1994-08-12', state: 'KA' });
  expect(stored).toMatchObject({ date: '12', month: '08', year: '1994', gender: 'Male' });
  expect(changesOf({ ...stored }, stored)).toEqual({});
  expect(changesOf({ ...stored, month: '' }, stored)).toHaveProperty('dob');
  expect(emptyFields(stored)).toEqual(['email']);
  expect(hasNoSuchDay({ ...stored, date: '31', month: '02' })).toBe(true);
  expect(hasNoSuchDay({ ...stored, date: '' })).toBe(false);
});

const typed = (text: string, isMistake = false): Entry => ({ text, isMistake });
const short = 'Password should be greater than five digits';

test.each([
  ['change', 'secret', 'secret', [undefined, "old and new password shouldn't be same"]],
  ['change', 'secret', 'better', [undefined, undefined]],
  ['add', 'secret', 'secrex', [undefined, 'Password should be same']],
  ['add', 'secret', 'secret', [undefined, undefined]],
])('to %s a password: %s, %s', (mode, first, second, faults) => {
  expect(passwordFaults([typed(first), typed(second)], mode === 'change')).toEqual(faults);
});

test('what a field refuses is told first for what it is', () => {
  expect(passwordFaults([typed('', true)], true)).toEqual(['Password cannot be empty', undefined]);
  expect(passwordFaults([typed('a b c d', true), typed('ab', true)], true)).toEqual([
    'Blank space & special characters are not allowed',
    short,
  ]);
});
