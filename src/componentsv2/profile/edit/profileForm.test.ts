import { passwordFaults, type Entry } from './passwords';
import { editOf, emptyFields, formOf, hasNoSuchDay, isChanged } from './profileForm';

test('a form differs from the stored profile as soon as the user would lose something', () => {
  const stored = formOf({ name: 'Asha', dob: '1994-08-12', state: 'KA' });
  expect(stored).toMatchObject({ date: '12', month: '08', year: '1994', gender: 'Male' });
  expect(isChanged({ ...stored }, stored)).toBe(false);
  expect(isChanged({ ...stored, month: '' }, stored)).toBe(true);
  expect(emptyFields(stored)).toEqual(['email']);
  expect(hasNoSuchDay({ ...stored, date: '31', month: '02' })).toBe(true);
  expect(hasNoSuchDay({ ...stored, date: '' })).toBe(false);
});

test('the whole record is sent, also what nobody has touched or ever told', () => {
  const stored = formOf({ name: 'Asha', dob: '1994-08-12', state: 'KA' });
  const dob = new Date(1994, 7, 12, 6);
  const whole = { name: 'Asha V', email: '', gender: 'Male', state: 'KA', dob };
  expect(editOf({ ...stored, name: 'Asha V' })).toEqual(whole);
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
