import { pickRandomTags, replaceRestrictedWords } from './gifSearch';

test.each([
  ['XYZ cat', 'i am idiot cat'],
  ['xyzcat', 'xyzcat'],
  ['a.b cat', 'i am idiot cat'],
  ['aXb cat', 'aXb cat'],
])('a search for "%s" requests "%s"', (text, expected) => {
  expect(replaceRestrictedWords(text, ['xyz', 'a.b'])).toBe(expected);
});

test('pickRandomTags returns six different tags out of 14', () => {
  const draws = Array.from({ length: 200 }, () => pickRandomTags());
  expect(draws.every((tags) => new Set(tags).size === 6)).toBe(true);
  expect(new Set(draws.flat()).size).toBe(14);
});
