/** What a match answers whose leagues are not open yet. */
export const opensSoon = {
  title: 'Match will open soon',
  description: "Leagues for this match hasn't created yet.",
};
