import { fitName } from './fitName';

test.each([
  [
    'is shown in full if there is room',
    'Aarush Mangeshwar',
    { width: 140 },
    'Aarush Mangeshwar',
    14,
  ],
  [
    'is shortened to an initial and the surname otherwise',
    'Aarush Mangeshwar',
    { width: 112 },
    'A Mangeshwar',
    14,
  ],
  [
    'shrinks first if minFontSize allows it',
    'Aarush Mangeshwar',
    { width: 118, minFontSize: 12 },
    'Aarush Mangeshwar',
    12,
  ],
  ['needs more room in bold', 'Vihaan Nambiath', { width: 110, isBold: true }, 'V Nambiath', 14],
  [
    'shrinks if its short form is still too long',
    'Aarush Mangeshwar',
    { width: 85 },
    'A Mangeshwar',
    12,
  ],
  [
    'never shrinks below 10 points',
    'Balasubrahmanyan Jambhekhar',
    { width: 40 },
    'B Jambhekhar',
    10,
  ],
  ['shrinks if it is a single word', 'Balasubrahmanyan', { width: 100 }, 'Balasubrahmanyan', 11],
  ['can be empty', '', { width: 100 }, '', 14],
])('a player name %s', (_, name, room, text, fontSize) => {
  const fitted = fitName(name, { fontSize: 14, ...room });
  expect({ ...fitted, fontSize: Math.floor(fitted.fontSize) }).toEqual({ text, fontSize });
});
