import { fitName } from './fitName';

test.each([
  ['there is room for all of it', 'Aarush Mangeshwar', { width: 140 }, 'Aarush Mangeshwar', 14],
  ['there is not', 'Aarush Mangeshwar', { width: 112 }, 'A Mangeshwar', 14],
  [
    'it may get smaller',
    'Aarush Mangeshwar',
    { width: 118, minFontSize: 12 },
    'Aarush Mangeshwar',
    12,
  ],
  ['bold letters are wider', 'Vihaan Nambiath', { width: 110, isBold: true }, 'V Nambiath', 14],
  ['initials are not enough', 'Aarush Mangeshwar', { width: 85 }, 'A Mangeshwar', 12],
  ['nothing is', 'Balasubrahmanyan Jambhekhar', { width: 40 }, 'B Jambhekhar', 10],
  ['he has one name', 'Balasubrahmanyan', { width: 100 }, 'Balasubrahmanyan', 11],
  ['he has none', '', { width: 100 }, '', 14],
])('a name when %s', (_, name, room, text, fontSize) => {
  const fitted = fitName(name, { fontSize: 14, ...room });
  expect({ ...fitted, fontSize: Math.floor(fitted.fontSize) }).toEqual({ text, fontSize });
});
