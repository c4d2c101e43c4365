import { CRICKET, FOOTBALL, KABADDI, type SportId } from '../../../core/matches/sports';
import type { Player } from '../../../core/records/squad';
import type { RouteName } from '../../../shell/navigation/params';
import { cricketPlayerSelectionCheck } from '../rules/canPickPlayer';

interface RowLayout {
  title: string;
  /** As in `Player.role`. */
  role: string;
  maximum?: number;
  /** Also shown without players and open slots. */
  isAlwaysShown?: boolean;
}

interface SquadInProgress {
  players: readonly Player[];
  /** False for a saved squad. */
  isPicking: boolean;
  size: number;
  /** One batsman and one bowler are enough. */
  newCriteria?: boolean;
}

export interface Ground {
  sportId: SportId;
  /** From top to bottom. */
  rows: readonly RowLayout[];
  /** Lineups count as announced with this many players. Cricket only needs those of one team. */
  lineupSize: number;
  breakdownRoute: RouteName;
  countOpenSlots: (role: string, squad: SquadInProgress) => number;
}

const countRole = (players: readonly Player[], role: string) =>
  players.filter((player) => player.role === role).length;

export const cricket: Ground = {
  sportId: CRICKET,
  rows: [
    { title: 'Wicket keeper', role: 'Wicket-Keeper', isAlwaysShown: true },
    { title: 'Batsmen', role: 'Batsman', isAlwaysShown: true },
    { title: 'Bowlers', role: 'Bowler', isAlwaysShown: true },
    { title: 'All rounders', role: 'All-Rounder' },
  ],
  lineupSize: 11,
  breakdownRoute: 'CricketPlayerBreakDown',
  /** Shows a single slot, as long as another player of the role fits. */
  countOpenSlots(role, { players, isPicking, size, newCriteria }) {
    if (!isPicking) return 0;
    const isOpen = countRole(players, role)
      ? cricketPlayerSelectionCheck(players, role, newCriteria, size)
      : role !== 'All-Rounder' || players.length < size;
    return isOpen ? 1 : 0;
  },
};

export const football: Ground = {
  sportId: FOOTBALL,
  rows: [
    { title: 'Goal keeper', role: 'Goal-Keeper', maximum: 1 },
    { title: 'Defender', role: 'Defender' },
    { title: 'Mid Fielder', role: 'Mid-Fielder' },
    { title: 'Forward', role: 'Forward' },
  ],
  lineupSize: 22,
  breakdownRoute: 'FootballPlayerBreakDown',
  countOpenSlots: () => 0,
};

const kabaddiSlots: Record<string, number> = { Defender: 3, 'All-Rounder': 2, Raider: 2 };

export const kabaddi: Ground = {
  sportId: KABADDI,
  rows: Object.keys(kabaddiSlots).map((role) => ({ title: role, role, isAlwaysShown: true })),
  lineupSize: 14,
  breakdownRoute: 'KBPlayerBreakDown',
  countOpenSlots: (role, { players, size }) =>
    players.length < size ? Math.max(0, (kabaddiSlots[role] ?? 0) - countRole(players, role)) : 0,
};
