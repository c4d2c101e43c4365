/*
 * Pins down how typed or pasted numbers are reduced to ten digits, and which error comes first.
 */
import { getMissingInput, parseMobileNumber } from './mobileNumber';

// Prefixes are cut only above ten digits: "0091 98765 43210" loses 0091, while "9198765432" has
// exactly ten and keeps its 91. "98765432101" has eleven but no such prefix, so it gives
// undefined.
test.each([
  ['98765 43210', '9876543210'],
  ['+91 98765-43210', '9876543210'],
  ['+91 0987 654 3210', '9876543210'],
  ['(987) 654 3210', '9876543210'],
  ['09876543210', '9876543210'],
  ['919876543210', '9876543210'],
  ['0091 98765 43210', '9876543210'],
  ['9198765432', '9198765432'],
  ['98a', '98'],
  ['98765432101', undefined],
])('parseMobileNumber reads "%s" as %s', (text, number) => {
  expect(parseMobileNumber(text)).toBe(number);
});

test.each([
  ['', false, 'Phone Number is missing'],
  ['98765', true, 'Recheck your number'],
  ['9876543210', false, 'Confirmation required'],
  ['9876543210', true, undefined],
])(
  'for the number "%s" and the age confirmed: %s, the error is "%s"',
  (number, termsAgreed, title) => {
    expect(getMissingInput(number, termsAgreed)?.title).toBe(title);
  },
);
