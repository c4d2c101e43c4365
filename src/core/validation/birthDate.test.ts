import { isRealDate, isUnderAge, parseBirthDate, toServerBirthDate } from './birthDate';

const day = (text: string) => {
  const [date = '', month = '', year = ''] = text.split('-');
  return { date, month, year };
};
const today = new Date(2026, 2, 1, 9).getTime();

test.each([
  ['01-03-2008', false],
  ['02-03-2008', true],
  ['29-02-2008', false],
  ['15-01-2090', true],
  ['15-01-', false],
])('a user born on %s is under age: %p', (text, expected) => {
  expect(isUnderAge(day(text), today)).toBe(expected);
});

test.each([
  ['29-02-2008', true],
  ['29-02-2007', false],
  ['31-04-2000', false],
  ['31-12-1999', true],
])('the date %s exists: %p', (text, expected) => {
  expect(isRealDate(day(text))).toBe(expected);
});

test('a typed date is the same after the server has stored it', () => {
  const typed = day('15-01-2000');
  const sent = toServerBirthDate(typed).toISOString();
  expect(sent).toMatch(/^2000-01-15/);
  expect(parseBirthDate(sent)).toEqual(typed);
  expect(parseBirthDate(undefined)).toEqual({ date: '', month: '', year: '' });
});

test.each(['1994-08-12', '1994-08-12T00:00:00.000Z', '1994-08-11T18:30:00.000Z'])(
  '%s from the server is read as the same day',
  (told) => {
    expect(parseBirthDate(told)).toEqual(day('12-08-1994'));
  },
);
