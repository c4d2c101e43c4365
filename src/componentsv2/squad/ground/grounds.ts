import type { Player } from '../../../core/records/squad';
import type { RouteName } from '../../../shell/navigation/params';
import { cricketPlayerSelectionCheck } from '../rules/canPickPlayer';

/** A line of players on the ground. */
interface GroundRow {
  title: string;
  /** As the players' records name it. */
  role: string;
  /** Only the first so many are shown. */
  most?: number;
  /** Stays when it has neither players nor open places. */
  isFixed?: boolean;
}

/** A squad as far as it was picked. */
interface PartOfSquad {
  players: readonly Player[];
  /** It is being built at the moment. */
  isPicking: boolean;
  size: number;
  /** One batsman and one bowler are enough. */
  newCriteria?: boolean;
}

/** What one sport's ground has of its own. */
export interface Ground {
  sportId: 1 | 2 | 3;
  /** From top to bottom. */
  rows: readonly GroundRow[];
  /** How many players play once the lineups are complete. */
  lineup: number;
  breakdown: RouteName;
  /** How many places of a role are still to be filled. */
  openPlaces: (role: string, squad: PartOfSquad) => number;
}

const ofRole = (players: readonly Player[], role: string) =>
  players.filter((player) => player.role === role).length;

export const cricket: Ground = {
  sportId: 1,
  rows: [
    { title: 'Wicket keeper', role: 'Wicket-Keeper', isFixed: true },
    { title: 'Batsmen', role: 'Batsman', isFixed: true },
    { title: 'Bowlers', role: 'Bowler', isFixed: true },
    { title: 'All rounders', role: 'All-Rounder' },
  ],
  lineup: 11,
  breakdown: 'CricketPlayerBreakDown',
  /** One at a time, as long as it fits. */
  openPlaces(role, { players, isPicking, size, newCriteria }) {
    if (!isPicking) return 0;
    const isOpen = ofRole(players, role)
      ? cricketPlayerSelectionCheck(players, role, newCriteria, size)
      : role !== 'All-Rounder' || players.length < size;
    return isOpen ? 1 : 0;
  },
};

export const football: Ground = {
  sportId: 2,
  rows: [
    { title: 'Goal keeper', role: 'Goal-Keeper', most: 1 },
    { title: 'Defender', role: 'Defender' },
    { title: 'Mid Fielder', role: 'Mid-Fielder' },
    { title: 'Forward', role: 'Forward' },
  ],
  lineup: 22,
  breakdown: 'FootballPlayerBreakDown',
  openPlaces: () => 0,
};

const kabaddiPlaces: Record<string, number> = { Defender: 3, 'All-Rounder': 2, Raider: 2 };

export const kabaddi: Ground = {
  sportId: 3,
  rows: Object.keys(kabaddiPlaces).map((role) => ({ title: role, role, isFixed: true })),
  lineup: 14,
  breakdown: 'KBPlayerBreakDown',
  openPlaces: (role, { players, size }) =>
    players.length < size ? Math.max(0, (kabaddiPlaces[role] ?? 0) - ofRole(players, role)) : 0,
};
