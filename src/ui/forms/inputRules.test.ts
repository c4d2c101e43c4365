import { breaksRules, isRefused, type InputRules } from './inputRules';

const cases: [text: string, rules: InputRules, isError: boolean][] = [
  ['', {}, true],
  ['  \n', {}, true],
  ['a b', {}, false],
  ['a b', { dontAllowSpace: true }, true],
  ['abc', { min: 4, max: 15 }, true],
  ['abcd', { min: 4, max: 15 }, false],
  ['a'.repeat(15), { min: 4, max: 15 }, false],
  ['a'.repeat(16), { min: 4, max: 15 }, true],
  ['a'.repeat(300), { min: 0, max: 0 }, false],
  ['100', { isNumber: true, max: 100 }, false],
  ['101', { isNumber: true, max: 100 }, true],
  ['1o', { isNumber: true, max: 100 }, true],
  ['ABCDE1234F', { type: 'pan' }, false],
  ['ABCDE1234', { type: 'pan' }, true],
  ['5876543210', { type: 'mobile' }, true],
  ['9876543210', { type: 'phone' }, false],
  ['five5', { type: 'password' }, true],
  ['asha@mail', { type: 'email' }, true],
  ['HDFC0000053', { type: 'ifsc' }, false],
  ['32', { type: 'date' }, true],
  ['anything!', { type: 'search' }, false],
  ['Asha_7', { validationType: 'validateNonSpecialCharacters' }, true],
  ['Asha7', { validationType: 'validateNonSpecialCharacters' }, false],
  ['Asha_7', { validationType: 'unknown' }, false],
  ['12345', { isOTP: true }, true],
  ['123456', { isOTP: true }, false],
  ['12 456', { isOTP: true, dontAllowSpace: true }, true],
];

test.each(cases)('"%s" with %j breaks the rules: %s', (text, rules, isError) => {
  expect(breaksRules(text, rules)).toBe(isError);
});

test('only team names are refused if they start with a digit', () => {
  expect(isRefused('7Stars', 'team_name')).toBe(true);
  expect(isRefused('Stars7', 'team_name')).toBe(false);
  expect(isRefused('7', 'number')).toBe(false);
});
