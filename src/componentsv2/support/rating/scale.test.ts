import { getDraggedPosition, getScoreAt, getThumbPosition } from './scale';

const width = 400;

test.each([
  // 16 points are added to the thumb's position. Between two bars, the higher one counts.
  [-40, 1],
  [33, 1],
  [34, 2],
  [133, 2],
  [134, 3],
  [0.45 * width - 16, 3],
  [0.8 * width - 16, 4],
  [334, 5],
  [500, 5],
])('a thumb released at %d selects the score %d', (x, score) => {
  expect(getScoreAt(x, width)).toBe(score);
  expect(getScoreAt(getThumbPosition(score, width), width)).toBe(score);
});

test('the thumb cannot be dragged out of its row', () => {
  expect(getDraggedPosition(5, -30, width)).toBe(370);
  expect(getDraggedPosition(5, 30, width)).toBeUndefined();
  expect(getDraggedPosition(1, 0, width)).toBeUndefined();
});
