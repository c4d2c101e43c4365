import { formatBandReward, formatEarnedReward, getLives } from './rewards';

test('every ten days of the streak give another life', () => {
  const days = [undefined, 0, 10, 11, 20, 21, 30, 31];
  expect(days.map((checkins_completed) => getLives({ checkins_completed }))).toEqual([
    1, 1, 1, 2, 2, 3, 3, 1,
  ]);
});

test('rewards are formatted by their type', () => {
  const earned = (claimed_reward: object) => formatEarnedReward({ claimed_reward });
  expect(earned({ reward_type: 'cash', cash_earned: 2 })).toBe('₹2 Rupees');
  expect(earned({ reward_type: 'perq', perq_earned: 10 })).toBe('10 Glimmo');
  expect(earned({ reward_type: 'xp', xp_earned: 40 })).toBe('40 XP');
  expect(earned({ reward_type: 'duck' })).toBe('No Rewards');
  expect(formatBandReward({ reward_type: 'cash', reward: 0 })).toBe('Nothing');
  expect(formatBandReward({ reward_type: 'medal', reward: 3 })).toBe('3');
});
