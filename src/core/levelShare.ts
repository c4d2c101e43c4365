import type { ProfileStats } from './records/profileStats';

/** How much of the current level is done, in per cent. */
export function levelShare(stats: ProfileStats): number {
  const { xp_earned = 0, xp_for_last_level: from = 0, xp_for_next_level: to = 0 } = stats;
  return to > from ? Math.min(Math.max(((xp_earned - from) / (to - from)) * 100, 0), 100) : 0;
}
