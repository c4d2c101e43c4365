/** The XP at which a level starts: 0, 100, 300, 600, 1000 and so on. */
export const xpOfLevel = (level: number): number => 50 * level * (level - 1);

export const highestLevel = 30;

export const levelOf = (xp: number): number =>
  Math.min(highestLevel, Math.floor((1 + Math.sqrt(1 + xp / 12.5)) / 2));
