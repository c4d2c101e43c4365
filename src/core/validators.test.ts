import * as validators from './validators';
import {
  isNumeric,
  validateField,
  validateFormSubmit,
  validateType,
  type Entry,
} from './validators';

type Check = {
  [Name in keyof typeof validators]: (typeof validators)[Name] extends (entry: Entry) => boolean
    ? Name
    : never;
}[keyof typeof validators];

const cases: [check: Check, passes: Entry[], fails: Entry[]][] = [
  ['validateMobile', [9876543210, '6000000000'], ['5876543210', '98765432101', '987654321', '']],
  ['validatePanCard', ['ABCDE1234F', 'abcde1234f'], ['ABCD12345F', 'ABCDE1234FG', 'ABCDE12345']],
  [
    'validateIfscCode',
    ['HDFC0001234', 'sbin0a1b2c3'],
    ['HDFCO001234', 'HDFC000123', 'HDFC0-01234'],
  ],
  ['validateAadhaarNumber', ['123456789012'], ['12345678901', '1234 5678 9012']],
  [
    'validateBankAccountNumber',
    ['123456789', '1'.repeat(18)],
    ['12345678', '1'.repeat(19), '12345678a'],
  ],
  [
    'validateUPI',
    ['ravi-k_1@okbank', 'a.ravi@upi', '?? ravi@upi1 !'],
    ['ra.vi@upi', 'ravi@ok', 'ravi'],
  ],
  [
    'validateEmail',
    ['a.b+c@mail.co.in', '"two words"@mail.com', 'a@[127.0.0.1]'],
    [
      'a..b@mail.com',
      '.a@mail.com',
      'a b@mail.com',
      'a@mail',
      'a@mail.c',
      'a@b@mail.com',
      'a@[1.2.3]',
    ],
  ],
  ['validatePassword', ['      ', 'x'.repeat(255)], ['12345', 'x'.repeat(256), 'abc\ndef']],
  ['validateDate', ['01', '10', '29', '31'], ['1', '00', '32']],
  ['validateMonth', ['1', '09', 12], ['0', '00', '13']],
  ['validateYear', ['1900', 2099], ['1899', '2100', '99']],
  ['validateNameRegex', ['Asha Rao', '  '], ['', 'Asha2', 'Ashå']],
  ['validateNumberRegex', ['0123', 7], ['', '-1', '1.5']],
  ['validateAlphaNumericRegex', ['a1'], ['', 'a_1']],
  ['validateNonSpecialCharacters', ['a1', ''], ['a_1', 'a 1']],
  ['validateAlphaNumeric', ['a_1-B', ''], ['a 1', 'a.1']],
  ['validateAlphabets', ['aB', '', undefined], ['a1']],
];

test.each(cases)('%s', (check, passes, fails) => {
  expect(passes.filter((entry) => !validators[check](entry))).toEqual([]);
  expect(fails.filter((entry) => validators[check](entry))).toEqual([]);
});

test('a blank text counts as a number', () => {
  expect(['', ' ', '12', '1.5', '12a', undefined].map(isNumeric)).toEqual([
    true,
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('a check that nobody knows passes everything', () => {
  expect(validateType('a!', 'validateNonSpecialCharacters')).toBe(false);
  expect(validateType('a!', 'validateSpelling')).toBe(true);
  expect(validateType('a!')).toBe(true);
});

test.each([
  [{ validationType: 'text' }, 'a', true],
  [{ validationType: 'text' }, '', false],
  [{ validationType: 'password', min: 6 }, '12345', false],
  [{ validationType: 'password', min: 6 }, '123456', true],
  [{ validationType: 'text', min: 2 }, undefined, false],
  [{ validationType: 'numeric' }, '12a', false],
  [{ validationType: 'alphanumeric', notMandatory: true }, '', true],
  [{ validationType: 'alphanumeric' }, 'a b', false],
  [{ validationType: 'alphabets' }, 'a1', false],
  [{ validationType: 'email' }, 'a@b.in', true],
  [{ validationType: 'mobile' }, '9876543210', true],
  [{ validationType: 'email/mobile' }, '9876543210', true],
  [{ validationType: 'email/mobile' }, '123', false],
  [{ validationType: 'email/mobile' }, 'a@b.in', true],
  [{ validationType: 'colour' }, 'red', false],
  [{}, 'a', false],
  [undefined, 'a', false],
])('field %j with %j: %s', (field, entry, valid) => {
  expect(validateField(field, entry)).toBe(valid);
});

test('a form with an empty or a marked field is not sent', () => {
  const errors = { name: false, amount: false, email: true, city: true };
  const checked = validateFormSubmit(
    { name: 'Asha', amount: 0, email: 'a@', nickname: '' },
    errors,
  );
  expect(checked.validForm).toBe(false);
  expect(checked.errors).toBe(errors);
  expect(errors).toEqual({ name: false, amount: true, email: true, city: true });

  expect(validateFormSubmit({ name: 'Asha', nickname: '' }, { name: false }).validForm).toBe(true);
});
