import {
  extractAccountNumber,
  isNumeric,
  validateAadhaarNumber,
  validateAlphaNumeric,
  validateAlphaNumericRegex,
  validateAlphabets,
  validateBankAccountNumber,
  validateDate,
  validateEmail,
  validateField,
  validateFormSubmit,
  validateIfscCode,
  validateMobile,
  validateMonth,
  validateNameRegex,
  validateNonSpecialCharacters,
  validateNumberRegex,
  validatePanCard,
  validatePassword,
  validateType,
  validateUPI,
  validateYear,
  type Entry,
} from './validators';

test.each<[string, (entry: Entry) => boolean, Entry[], Entry[]]>([
  [
    'phone number',
    validateMobile,
    [9876543210, '6000000000'],
    ['5876543210', '98765432101', '987654321', ''],
  ],
  [
    'PAN',
    validatePanCard,
    ['ABCDE1234F', 'abcde1234f'],
    ['ABCD12345F', 'ABCDE1234FG', 'ABCDE12345'],
  ],
  [
    'IFSC code',
    validateIfscCode,
    ['HDFC0001234', 'sbin0a1b2c3'],
    ['HDFCO001234', 'HDFC000123', 'HDFC0-01234'],
  ],
  ['Aadhaar number', validateAadhaarNumber, ['123456789012'], ['12345678901', '1234 5678 9012']],
  [
    'bank account',
    validateBankAccountNumber,
    ['123456789', '1'.repeat(18)],
    ['12345678', '1'.repeat(19), '12345678a'],
  ],
  [
    'UPI ID',
    validateUPI,
    ['ravi-k_1@okbank', 'ravi.k@okaxis', 'ra.vi@upi', '?? ravi@upi1 !'],
    ['vi@upi', 'ravi@ok', 'ravi'],
  ],
  [
    'email address',
    validateEmail,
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
  [
    'password',
    validatePassword,
    ['      ', 'x'.repeat(255)],
    ['12345', 'x'.repeat(256), 'abc\ndef'],
  ],
  ['day', validateDate, ['01', '10', '29', '31'], ['1', '00', '32']],
  ['month', validateMonth, ['1', '09', 12], ['0', '00', '13']],
  ['year', validateYear, ['1900', 2099], ['1899', '2100', '99']],
  ['name', validateNameRegex, ['Asha Rao', '  '], ['', 'Asha2', 'Ashå']],
  ['digits', validateNumberRegex, ['0123', 7], ['', '-1', '1.5']],
  ['letters and digits', validateAlphaNumericRegex, ['a1'], ['', 'a_1']],
  ['letters and digits, or nothing', validateNonSpecialCharacters, ['a1', ''], ['a_1', 'a 1']],
  ['letters, digits, _ and -, or nothing', validateAlphaNumeric, ['a_1-B', ''], ['a 1', 'a.1']],
  ['letters, or nothing', validateAlphabets, ['aB', '', undefined], ['a1']],
])('the check for "%s" accepts and refuses the right entries', (_what, check, passes, fails) => {
  expect(passes.filter((entry) => !check(entry))).toEqual([]);
  expect(fails.filter(check)).toEqual([]);
});

test('a blank string is numeric', () => {
  expect(['', ' ', '12', '1.5', '12a', undefined].map(isNumeric)).toEqual([
    true,
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('an unknown check accepts everything', () => {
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
])('the field %j with the entry %j is valid: %s', (field, entry, valid) => {
  expect(validateField(field, entry)).toBe(valid);
});

test('a form with an empty or marked field cannot be submitted', () => {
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

test.each([
  ['1234 5678 9012 3456 78', '123456789012345678'],
  ['A/c 00-1234', '001234'],
  ['', ''],
  ['1234567890123456789', undefined],
  ['A/c 20123456789, IFSC SBIN0001234', undefined],
  ['A/c 20123456789, phone 9876543210', undefined],
  ['20123456789 2500', undefined],
  ['2500\n20123456789', undefined],
  ['************5', undefined],
])('the account number in "%s" is never shortened or extended', (text, number) => {
  expect(extractAccountNumber(text)).toBe(number);
});
