/*
 * Checks which message an invalid password gets, including blanks that count as empty and five
 * characters, one below the minimum.
 */
import { getPasswordError } from './getPasswordError';

test.each([
  ['', 'Password cannot be empty'],
  ['    ', 'Password cannot be empty'],
  ['ab c', 'Blank space & special characters are not allowed'],
  ['abcde', 'Password should be greater than five digits'],
  ['abcdefghijklmnop', 'Password cannot be more than 15 characters'],
])('the error for "%s" is "%s"', (password, fault) => {
  expect(getPasswordError(password)).toBe(fault);
});
