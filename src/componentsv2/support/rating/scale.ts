import { findClosestNumber } from './findClosestNumber';

const DARK = '#07003D';

/** What the app is worth to the user, from 1 to 5, as a ball is worth to a batter. */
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

/** The thumb rests so far left of its place, and is judged so far right of its own left edge. */
const THUMB_OFFSET = 8;
const SCORE_OFFSET = 16;

const getBarPositions = (width: number): number[] => scores.map((_, index) => (width * index) / 4);

/** Where the thumb rests for a score, on a row of that width. */
export const getThumbPosition = (score: number, width: number): number =>
  (width * (score - 1)) / 4 - THUMB_OFFSET;

/** Which score is meant by letting the thumb go there. */
export function getScoreAt(thumbX: number, width: number): number {
  const positions = getBarPositions(width);
  return positions.indexOf(findClosestNumber(positions, thumbX + SCORE_OFFSET) ?? 0) + 1;
}

/** While the finger moves by `dx`, the thumb follows inside of the row. */
export function getDraggedPosition(score: number, dx: number, width: number): number | undefined {
  const x = (width * (score - 1)) / 4 + dx;
  return x > 0 && x < width ? x : undefined;
}

/** How much is seen of a score while the thumb is on its way: each fades into its neighbours. */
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
