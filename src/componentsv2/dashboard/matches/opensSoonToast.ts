/** Shown after a tap on a match without leagues. */
export const opensSoonToast = {
  title: 'Match will open soon',
  description: "Leagues for this match hasn't created yet.",
};
