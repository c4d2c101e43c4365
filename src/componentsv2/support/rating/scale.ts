import { findClosestNumber } from './findClosestNumber';

const DARK = '#07003D';

/** The scores from 1 to 5, named after the runs from one ball in cricket. */
export const scores = [
  { lead: 'oh no! that’s', name: 'OUT!', colour: 'rgba(247, 103, 103, 1)', ink: DARK },
  { lead: 'not bad! that’s a', name: 'Single', colour: 'rgba(235, 185, 5, 1)', ink: DARK },
  { lead: 'keep it up! it’s a', name: 'Double', colour: 'rgba(74, 113, 255, 1)', ink: '#FFFFFF' },
  { lead: 'wow! a great', name: 'Boundary', colour: 'rgba(156, 12, 255, 1)', ink: '#FFFFFF' },
  { lead: 'that’s a splendid', name: 'Six', colour: 'rgba(52, 172, 85, 1)', ink: DARK },
] as const;

export const reasons = [
  'Customer Support',
  'Payouts',
  'App Design',
  'Leagues',
  'App Speed',
  'Offers',
  'Withdraw',
] as const;

/** In points. Subtracted from the position of a bar, so that the thumb rests below it. */
const THUMB_OFFSET = 8;
/** In points. Added to the position of the thumb to find the closest bar. */
const SCORE_OFFSET = 16;

const getBarPositions = (width: number): number[] => scores.map((_, index) => (width * index) / 4);

export const getThumbPosition = (score: number, width: number): number =>
  (width * (score - 1)) / 4 - THUMB_OFFSET;

export function getScoreAt(thumbX: number, width: number): number {
  const positions = getBarPositions(width);
  return positions.indexOf(findClosestNumber(positions, thumbX + SCORE_OFFSET) ?? 0) + 1;
}

/** Returns undefined outside the row of bars, where the thumb stops following the finger. */
export function getDraggedPosition(score: number, dx: number, width: number): number | undefined {
  const x = (width * (score - 1)) / 4 + dx;
  return x > 0 && x < width ? x : undefined;
}

/** The opacity of a score by the thumb's position. Neighbouring scores fade into each other. */
export function getFadeRange(score: number, width: number) {
  const positions = getBarPositions(width);
  const [before, own, after] = [positions[score - 2], positions[score - 1]!, positions[score]];
  if (before === undefined) return { inputRange: [own, after!], outputRange: [1, 0] };
  if (after === undefined) return { inputRange: [before, own], outputRange: [0, 1] };
  return { inputRange: [before, own, after], outputRange: [0, 1, 0] };
}

export const getColourRange = (width: number, key: 'colour' | 'ink') => ({
  inputRange: getBarPositions(width),
  outputRange: scores.map((score) => score[key]),
});
