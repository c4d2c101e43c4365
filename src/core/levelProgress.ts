import type { ProfileStats } from './records/profileStats';

/** Whoever has all XP that the next level asks for and is not there is at the highest. */
export const isHighestLevel = ({ xp_earned = 0, xp_for_next_level: next = 0 }: ProfileStats) =>
  xp_earned > 0 && xp_earned >= next;

/** How much of the current level is done, in per cent. */
export function levelProgress(stats: ProfileStats): number {
  const { xp_earned = 0, xp_for_last_level: from = 0, xp_for_next_level: to = 0 } = stats;
  if (isHighestLevel(stats)) return 100;
  return to > from ? Math.max(((xp_earned - from) / (to - from)) * 100, 0) : 0;
}
