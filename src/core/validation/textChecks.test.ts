import {
  hasNumber,
  hasWhiteSpace,
  isAlpha,
  isAlphaNumeric,
  isDecimal,
  testSpaces,
} from './textChecks';

test.each<[string, (text: string) => boolean | number, string[], string[]]>([
  ['isDecimal', isDecimal, ['2.5', 'many'], ['25', '-3']],
  ['hasNumber', hasNumber, ['0123'], ['', '1.5', '12a', '12\n']],
  ['hasWhiteSpace', hasWhiteSpace, ['a b', '\u00a0'], ['', 'ab']],
  ['isAlpha', isAlpha, ['Ann Lee', ' '], ['', 'Ann2', 'Zoë']],
  ['isAlphaNumeric', isAlphaNumeric, ['', 'Ann2'], ['Ann 2', 'a_b']],
  ['testSpaces', testSpaces, [' a '], ['', ' \t\n']],
])('%s accepts and refuses the right texts', (_, check, accepted, refused) => {
  expect(accepted.filter((text) => !check(text))).toEqual([]);
  expect(refused.filter((text) => check(text))).toEqual([]);
});
