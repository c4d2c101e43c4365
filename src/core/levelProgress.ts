import type { ProfileStats } from './records/profileStats';

/** Users at the highest level have all the XP for the next one, but don't reach it. */
export const isHighestLevel = ({ xp_earned = 0, xp_for_next_level: next = 0 }: ProfileStats) =>
  xp_earned > 0 && xp_earned >= next;

/** The progress within the current level, in percent. */
export function levelProgress(stats: ProfileStats): number {
  const { xp_earned = 0, xp_for_last_level: from = 0, xp_for_next_level: to = 0 } = stats;
  if (isHighestLevel(stats)) return 100;
  return to > from ? Math.max(((xp_earned - from) / (to - from)) * 100, 0) : 0;
}
