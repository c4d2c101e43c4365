import { validateClubName, validateDescription } from './clubValidation';

test.each([
  ['', 'Clubname should not be empty.'],
  ['Gu', 'Clubname should contain atleast 3 alphabet.'],
  ['G ', 'Blank space are not allowed'],
  ['Gully Gang', 'Blank space are not allowed'],
  ['GullyGangOfPuneX', 'Clubname should contain max 15 alphabet.'],
  ['Gully-Gang', 'Clubname cannot have special characters.'],
  ['GullyGang11', undefined],
])('the error for the name "%s" is: %s', (name, error) =>
  expect(validateClubName(name, false)).toBe(error),
);

test('the name of another club is not available', () =>
  expect(validateClubName('GullyGang', true)).toBe('Clubname is not available'));

test.each([
  ['', 'description should contain only alphabets'],
  ['Street cricket', 'Blank space are not allowed'],
  ['Street11', 'description should contain only alphabets'],
  ['a'.repeat(51), 'description should contain max 50 alphabet.'],
  ['a'.repeat(50), undefined],
])('the error for the description "%s" is: %s', (text, error) =>
  expect(validateDescription(text)).toBe(error),
);
