import type {
  CheckinClaimResult,
  CheckinRewardBand,
  DailyCheckinGameData,
} from '../../../core/records/social';

/** The game starts with one more life for every ten days of the streak. */
export function getLives({ checkins_completed: days = 0 }: DailyCheckinGameData): 1 | 2 | 3 {
  if (days > 10 && days <= 20) return 2;
  return days > 20 && days <= 30 ? 3 : 1;
}

const units: Record<string, string> = { perq: ' Glimmo', xp: ' XP', cash: ' Rupees' };

export const formatReward = (type = '', amount = 0): string => `${amount}${units[type] ?? ''}`;

export function formatEarnedReward({ claimed_reward: reward }: CheckinClaimResult): string {
  switch (reward?.reward_type) {
    case 'duck':
      return 'No Rewards';
    case 'cash':
      return `₹${formatReward('cash', reward.cash_earned)}`;
    case 'perq':
      return formatReward('perq', reward.perq_earned);
    case 'xp':
      return formatReward('xp', reward.xp_earned);
    default:
      return '';
  }
}

export const formatBandReward = ({ reward_type, reward }: CheckinRewardBand): string =>
  reward ? formatReward(reward_type, reward) : 'Nothing';
