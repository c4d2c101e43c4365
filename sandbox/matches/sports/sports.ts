export type Sport = 'cricket' | 'football' | 'kabaddi';

interface RolePlan {
  role: string;
  position?: string;
  /** The number of players in a team, and in its lineup. */
  team: number;
  lineup: number;
  /** The limits for a user's squad. */
  least: number;
  most: number;
}

export interface SportPlan {
  id: number;
  roles: readonly RolePlan[];
  squadSize: number;
  teamCap: number;
  budget: number;
  /**
   * The prices of the worst and the best player. The budget is too small for the best ones only.
   */
  credits: readonly [least: number, most: number];
}

export const sports: Record<Sport, SportPlan> = {
  cricket: {
    id: 1,
    roles: [
      { role: 'Batsman', team: 5, lineup: 4, least: 1, most: 9 },
      { role: 'Wicket-Keeper', team: 2, lineup: 1, least: 1, most: 9 },
      { role: 'All-Rounder', team: 3, lineup: 2, least: 0, most: 8 },
      { role: 'Bowler', team: 5, lineup: 4, least: 1, most: 9 },
    ],
    squadSize: 11,
    teamCap: 7,
    budget: 100,
    credits: [7.5, 11],
  },
  football: {
    id: 2,
    roles: [
      { role: 'Goal-Keeper', position: 'G', team: 2, lineup: 1, least: 1, most: 1 },
      { role: 'Defender', position: 'D', team: 6, lineup: 4, least: 3, most: 5 },
      { role: 'Mid-Fielder', position: 'M', team: 6, lineup: 4, least: 3, most: 5 },
      { role: 'Forward', position: 'F', team: 4, lineup: 2, least: 1, most: 3 },
    ],
    squadSize: 11,
    teamCap: 7,
    budget: 100,
    credits: [7.5, 11],
  },
  kabaddi: {
    id: 3,
    roles: [
      { role: 'Raider', team: 4, lineup: 2, least: 1, most: 3 },
      { role: 'All-Rounder', team: 3, lineup: 2, least: 1, most: 2 },
      { role: 'Defender', team: 5, lineup: 3, least: 2, most: 4 },
    ],
    squadSize: 7,
    teamCap: 5,
    budget: 100,
    credits: [11, 18],
  },
};

/** Squads with an impact player have one more player, one more per team and ten more credits. */
export const impactCricket: SportPlan = {
  ...sports.cricket,
  roles: sports.cricket.roles.map((plan) => ({ ...plan, most: plan.most + 1 })),
  squadSize: 12,
  teamCap: 8,
  budget: 110,
};

export const sportNames = Object.keys(sports) as Sport[];
