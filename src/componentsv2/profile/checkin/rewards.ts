import type { CheckinRewardBand, DailyCheckinGameData } from '../../../core/records/social';

/** How many balls the game begins with: one more for every ten days of the streak. */
export function livesOf({ checkins_completed: days = 0 }: DailyCheckinGameData): 1 | 2 | 3 {
  if (days > 10 && days <= 20) return 2;
  return days > 20 && days <= 30 ? 3 : 1;
}

const units: Record<string, string> = { perq: ' Glimmo', xp: ' XP', cash: ' Rupees' };

export const amountOf = (type = '', amount = 0): string => `${amount}${units[type] ?? ''}`;

export const rewardOfBand = ({ reward_type, reward }: CheckinRewardBand): string =>
  reward ? amountOf(reward_type, reward) : 'Nothing';
