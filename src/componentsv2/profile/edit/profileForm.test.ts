import { getPasswordErrors, type PasswordInput } from './passwords';
import {
  getEmptyFields,
  isChanged,
  isImpossibleDate,
  toProfileEdit,
  toProfileForm,
} from './profileForm';

test('a form is changed if a field differs from the stored profile', () => {
  const stored = toProfileForm({ name: 'Asha', dob: '1994-08-12', state: 'KA' });
  expect(stored).toMatchObject({ date: '12', month: '08', year: '1994', gender: 'Male' });
  expect(isChanged({ ...stored }, stored)).toBe(false);
  expect(isChanged({ ...stored, month: '' }, stored)).toBe(true);
  expect(getEmptyFields(stored)).toEqual(['email']);
  expect(isImpossibleDate({ ...stored, date: '31', month: '02' })).toBe(true);
  expect(isImpossibleDate({ ...stored, date: '' })).toBe(false);
});

test('all fields are sent, including unchanged and empty ones', () => {
  const stored = toProfileForm({ name: 'Asha', dob: '1994-08-12', state: 'KA' });
  const dob = new Date(1994, 7, 12, 6);
  const whole = { name: 'Asha V', email: '', gender: 'Male', state: 'KA', dob };
  expect(toProfileEdit({ ...stored, name: 'Asha V' })).toEqual(whole);
});

const typed = (text: string, isMistake = false): PasswordInput => ({ text, isMistake });
const short = 'Password should be greater than five digits';

test.each([
  ['change', 'secret', 'secret', [undefined, "old and new password shouldn't be same"]],
  ['change', 'secret', 'better', [undefined, undefined]],
  ['add', 'secret', 'secrex', [undefined, 'Password should be same']],
  ['add', 'secret', 'secret', [undefined, undefined]],
])('the errors in mode "%s" for the passwords "%s" and "%s"', (mode, first, second, errors) => {
  expect(getPasswordErrors([typed(first), typed(second)], mode === 'change')).toEqual(errors);
});

test('each invalid password has its own error message', () => {
  expect(getPasswordErrors([typed('', true)], true)).toEqual([
    'Password cannot be empty',
    undefined,
  ]);
  expect(getPasswordErrors([typed('a b c d', true), typed('ab', true)], true)).toEqual([
    'Blank space & special characters are not allowed',
    short,
  ]);
});
