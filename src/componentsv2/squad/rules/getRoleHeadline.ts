import type { SportRules, SquadRole } from './sportRules';

/** By `playerRole`. Cricket has three variants: standard, new criteria, and impact matches. */
const headlines: Record<string, readonly string[]> = {
  batsman: ['Pick 3-7 Batsman', 'Pick 1-9 Batsman', 'Pick 1-10 Batsman'],
  bowler: ['Pick 3-7 Bowlers', 'Pick 1-9 Bowlers', 'Pick 1-10 Bowlers'],
  ar: ['Pick 0 - 4 AllRounders', 'Pick 0 - 8 AllRounders', 'Pick 0 - 9 AllRounders'],
  wk: ['Pick  1 - 5 Wicket Keepers', 'Pick  1 - 9 Wicket Keepers', 'Pick  1 - 10 Wicket Keepers'],
  def: ['Select 3-5 Defenders'],
  gk: ['Select 1 Goal Keeper'],
  mf: ['Select 3-5 Mid Fielders'],
  for: ['Select 1-3 Forwards'],
  KB_RD: ['Select 1-3 Raider'],
  KB_AR: ['Select 1-2 All-Rounder'],
  KB_DEF: ['Select 2-4 Defender'],
};

export function getRoleHeadline({ playerRole }: SquadRole, { isImpact, newCriteria }: SportRules) {
  const [standard = '', newHeadline = standard, impact = standard] = headlines[playerRole] ?? [];
  if (isImpact) return impact;
  return newCriteria ? newHeadline : standard;
}
