import { pickRandomTags, replaceRestrictedWords } from './gifSearch';

test.each([
  ['XYZ cat', 'i am idiot cat'],
  ['xyzcat', 'xyzcat'],
  ['a.b cat', 'i am idiot cat'],
  ['aXb cat', 'aXb cat'],
])('looking for "%s" asks for "%s"', (text, expected) => {
  expect(replaceRestrictedWords(text, ['xyz', 'a.b'])).toBe(expected);
});

test('six tags, none of them twice, and each can be drawn', () => {
  const draws = Array.from({ length: 200 }, () => pickRandomTags());
  expect(draws.every((tags) => new Set(tags).size === 6)).toBe(true);
  expect(new Set(draws.flat()).size).toBe(14);
});
