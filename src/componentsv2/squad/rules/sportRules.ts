import type { Id } from '../../../core/records/id';

export type PickList =
  | 'selectedBatsmen'
  | 'selectedWicketKeepers'
  | 'selectedAllRounders'
  | 'selectedBowlers'
  | 'selectedDefenders'
  | 'selectedGoalKeepers'
  | 'selectedMidFielders'
  | 'selectedForwards'
  | 'selectedKBDefenders'
  | 'selectedKBAllRounders'
  | 'selectedKBRaider';

export interface SquadRole {
  /** As in `Player.role`. */
  role: string;
  title: string;
  playerRole: string;
  list: PickList;
  minimum: number;
  maximum: number;
}

export interface SportRules {
  sport: 'cricket' | 'football' | 'kabaddi';
  size: number;
  maxPerTeam: number;
  budget: number;
  /** Impact matches have twelve players, and one of them becomes the supersub. */
  isImpact?: boolean;
  /** One batsman and one bowler are enough. */
  newCriteria?: boolean;
  /** In the order of the tabs. */
  roles: readonly SquadRole[];
}

const defineRole = (
  role: string,
  title: string,
  playerRole: string,
  list: PickList,
  minimum: number,
  maximum: number,
): SquadRole => ({ role, title, playerRole, list, minimum, maximum });

/**
 * The maximum of each role is what the other roles leave. `specialists` is the minimum of batsmen
 * and of bowlers.
 */
function cricketRoles(size: number, specialists: number): SquadRole[] {
  const most = size - specialists - 1;
  return [
    defineRole('Batsman', 'BAT', 'batsman', 'selectedBatsmen', specialists, most),
    defineRole('Wicket-Keeper', 'WK', 'wk', 'selectedWicketKeepers', 1, size - 2 * specialists),
    defineRole('All-Rounder', 'AR', 'ar', 'selectedAllRounders', 0, most - specialists),
    defineRole('Bowler', 'BOW', 'bowler', 'selectedBowlers', specialists, most),
  ];
}

const football: SportRules = {
  sport: 'football',
  size: 11,
  maxPerTeam: 7,
  budget: 100,
  roles: [
    defineRole('Defender', 'DEF', 'def', 'selectedDefenders', 3, 5),
    defineRole('Goal-Keeper', 'GK', 'gk', 'selectedGoalKeepers', 1, 1),
    defineRole('Mid-Fielder', 'MF', 'mf', 'selectedMidFielders', 3, 5),
    defineRole('Forward', 'FOR', 'for', 'selectedForwards', 1, 3),
  ],
};

const kabaddi: SportRules = {
  sport: 'kabaddi',
  size: 7,
  maxPerTeam: 5,
  budget: 100,
  roles: [
    defineRole('Defender', 'DEF', 'KB_DEF', 'selectedKBDefenders', 2, 4),
    defineRole('All-Rounder', 'AR', 'KB_AR', 'selectedKBAllRounders', 1, 2),
    defineRole('Raider', 'RD', 'KB_RD', 'selectedKBRaider', 1, 3),
  ],
};

export function getSportRules(
  sportId: Id | undefined,
  { isImpact = false, newCriteria = false }: Pick<SportRules, 'isImpact' | 'newCriteria'> = {},
): SportRules {
  switch (Number(sportId)) {
    case 1: {
      const [size, perTeam, budget] = isImpact ? [12, 8, 110] : [11, 7, 100];
      return {
        sport: 'cricket',
        isImpact,
        newCriteria,
        size,
        maxPerTeam: perTeam,
        budget,
        roles: cricketRoles(size, newCriteria ? 1 : 3),
      };
    }
    case 2:
      return football;
    default:
      return kabaddi;
  }
}
