/*
 * Runs both functions on the same stats, since levelProgress returns 100 whenever isHighestLevel
 * is true.
 */
import { isHighestLevel, levelProgress } from './levelProgress';

// In the first row, (500 - 300) / (700 - 300) is one half, so 50 is expected.
test.each([
  ['half of a level', 500, 300, 700, 50, false],
  ['the highest level', 47_000, 43_500, 46_500, 100, true],
  ['the highest level without a next one', 47_000, 43_500, undefined, 100, true],
  ['a profile that is not loaded', undefined, undefined, undefined, 0, false],
])(
  'the progress of %s',
  (_name, xp_earned, xp_for_last_level, xp_for_next_level, share, isHighest) => {
    const stats = { xp_earned, xp_for_last_level, xp_for_next_level };
    expect(levelProgress(stats)).toBe(share);
    expect(isHighestLevel(stats)).toBe(isHighest);
  },
);
