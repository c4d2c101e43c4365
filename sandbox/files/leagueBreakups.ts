/** How the prizes of a private league may be split. The app offers the first three. */
export const privateLeagueBreakups: Record<
  string,
  { minimum_entries: number; breakup: { from: number; to: number; percentage: number }[] }
> = {
  1: { minimum_entries: 2, breakup: [{ from: 1, to: 1, percentage: 100 }] },
  2: {
    minimum_entries: 4,
    breakup: [
      { from: 1, to: 1, percentage: 60 },
      { from: 2, to: 2, percentage: 40 },
    ],
  },
  3: {
    minimum_entries: 6,
    breakup: [
      { from: 1, to: 1, percentage: 50 },
      { from: 2, to: 2, percentage: 30 },
      { from: 3, to: 3, percentage: 20 },
    ],
  },
};
