interface Breakup {
  /** With fewer squads, the best one gets everything. */
  minimum_entries: number;
  breakup: { from: number; to: number; percentage: number }[];
}

/**
 * How the prizes of a private league can be split. Percentages are those of all entry fees, and add
 * up to the 85% that are paid out.
 */
export const privateLeagueBreakups: Record<string, Breakup> = {
  1: {
    minimum_entries: 4,
    breakup: [
      { from: 1, to: 1, percentage: 55 },
      { from: 2, to: 2, percentage: 30 },
    ],
  },
  2: {
    minimum_entries: 6,
    breakup: [
      { from: 1, to: 1, percentage: 45 },
      { from: 2, to: 2, percentage: 25 },
      { from: 3, to: 3, percentage: 15 },
    ],
  },
  3: {
    minimum_entries: 10,
    breakup: [
      { from: 1, to: 1, percentage: 35 },
      { from: 2, to: 2, percentage: 20 },
      { from: 3, to: 5, percentage: 10 },
    ],
  },
};
