import { codeIn, enterText, eraseDigit } from './codeCells';

const cells = (code: string) => code.split('').map((digit) => digit.trim());

test.each([
  // The digits before, the cell, its text, the digits after, and the next cell.
  ['    ', 0, '1', '1   ', 1],
  ['123 ', 3, '4', '1234', 4],
  ['    ', 0, '12', '12  ', 2],
  ['1234', 1, '27', '1734', 2],
  ['1234', 1, '72', '1734', 2],
  ['1234', 3, '45', '1235', 4],
  ['1234', 3, '44', '1234', 4],
  ['    ', 0, '1234', '1234', 4],
  ['    ', 2, '1234', '1234', 4],
  ['    ', 0, '123', '123 ', 3],
  ['5   ', 0, '51234', '1234', 4],
  ['5   ', 0, '12345', '1234', 4],
  ['    ', 0, '123456 is your code', '1234', 4],
])(
  'with cells "%s", cell %i and its text "%s", the result is "%s" and cell %i',
  (held, index, text, after, next) => {
    expect(enterText(cells(held), index, text)).toEqual({ cells: cells(after), next });
  },
);

test('a digit that arrives before the focus has moved belongs to the next cell', () => {
  expect(enterText(cells('1   '), 0, '12', 1)).toEqual({ cells: cells('12  '), next: 2 });
  expect(enterText(cells('12  '), 0, '13', 2)).toEqual({ cells: cells('123 '), next: 3 });
});

test.each(['', '-', ' ', '.', ',', 'a', '1a'])('the text "%s" changes nothing', (text) => {
  expect(enterText(cells('1   '), 1, text)).toBeNull();
});

test.each([
  ['1234', 3, '123 ', 3],
  ['12  ', 2, '1   ', 1],
  ['1234', 1, '1 34', 1],
  ['    ', 0, '    ', 0],
])(
  'with cells "%s", Backspace in cell %i results in "%s" and cell %i',
  (held, index, after, next) => {
    expect(eraseDigit(cells(held), index)).toEqual({ cells: cells(after), next });
  },
);

test.each([
  ['Your Zorvani code is 4821. Valid for 10 minutes.', '4821'],
  ['482193 is your code', '4821'],
  ['Pay Rs 250 by 12/05', undefined],
])('the message "%s" contains the code %s', (message, code) => {
  expect(codeIn(message)).toBe(code);
});
