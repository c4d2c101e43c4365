import { getSvgSize } from './getSvgSize';

test.each([
  [
    'the size of the first SVG',
    '<p></p><svg width="300" height="150"><svg width="1">',
    {},
    300,
    150,
  ],
  [
    'a smaller height for a smaller width',
    '<svg width="300" height="150">',
    { width: 101 },
    101,
    50,
  ],
  [
    'the same height for a larger width',
    '<svg width="300" height="150">',
    { width: 600 },
    600,
    150,
  ],
  ['the requested size', '<svg width="300" height="150">', { width: 20, height: 30.9 }, 20, 30],
  ['the size of the viewBox', "<SVG viewBox='0 0 80 40.5'>", {}, 80, 40],
  ['a default size', '<svg>', {}, 100, 100],
] as const)('getSvgSize returns %s', (_what, page, requested, width, height) => {
  expect(getSvgSize(page, requested)).toEqual({ width, height });
});
