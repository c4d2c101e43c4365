import { getSvgSize } from './getSvgSize';

test.each([
  ['its own size', '<p></p><svg width="300" height="150"><svg width="1">', {}, 300, 150],
  ['narrower, in its shape', '<svg width="300" height="150">', { width: 101 }, 101, 50],
  ['wider, but no higher', '<svg width="300" height="150">', { width: 600 }, 600, 150],
  ['as asked for', '<svg width="300" height="150">', { width: 20, height: 30.9 }, 20, 30],
  ['from its box', "<SVG viewBox='0 0 80 40.5'>", {}, 80, 40],
  ['without any size', '<svg>', {}, 100, 100],
] as const)('a drawing is %s', (_what, page, requested, width, height) => {
  expect(getSvgSize(page, requested)).toEqual({ width, height });
});
