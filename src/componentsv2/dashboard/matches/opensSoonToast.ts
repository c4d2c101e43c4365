/** What a match answers whose leagues are not open yet. */
export const opensSoonToast = {
  title: 'Match will open soon',
  description: "Leagues for this match hasn't created yet.",
};
