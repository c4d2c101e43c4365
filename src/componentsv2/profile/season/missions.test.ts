import { formatDaysLeft, rewardsAmount, sortMissions } from './missions';

const sorted = (...progress: (number | undefined)[]) =>
  sortMissions(progress.map((user_progress, id) => ({ id, user_progress }))).map(
    ({ id }) => progress[Number(id)],
  );

test('missions are sorted by progress, and completed ones come last', () => {
  expect(sorted(30, 100, 80, 0)).toEqual([80, 30, 0, 100]);
  expect(sorted(100, 120, undefined)).toEqual([120, undefined, 100]);
  const alike = [{ id: 1, user_progress: 50 }, { id: 2, user_progress: 50 }]; // prettier-ignore
  expect(sortMissions(alike).map(({ id }) => id)).toEqual([2, 1]);
});

test('a reward is formatted as XP, as money or as an empty text', () => {
  const label = (mission_details: object) => rewardsAmount({ mission_details });
  expect(label({ reward_type: 'xp', xp: 50 })).toBe('xp 50');
  expect(label({ reward_type: 'cash', reward: 25 })).toBe('Rs. 25');
  expect(label({ reward_type: 'cash', reward: 0 })).toBe('');
});

test('fewer than two days left are not formatted in days', () => {
  const now = new Date('2026-12-01T00:00:00Z');
  expect(formatDaysLeft('2026-12-04T05:20:00Z', now)).toBe('Ends in 3d 5h');
  expect(formatDaysLeft('2026-12-02T06:15:00Z', now)).toBeUndefined();
  expect(formatDaysLeft(undefined, now)).toBeUndefined();
});
