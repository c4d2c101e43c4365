// No screen uses this file. It checks which players fit into a cricket or football squad, and
// whether the squad is complete. The screens use `componentsv2/squad/rules`.
import { groupBy } from '../lists';
import type { Id } from '../records/id';
import type { Player } from '../records/squad';

interface Selection {
  /** By `team_short_name`. */
  teamsGrouped: Record<string, Player[]>;
  playerIds: (Id | undefined)[];
}

const selectionOf = (players: readonly Player[]): Selection => ({
  teamsGrouped: groupBy(players, (player) => player.team_short_name),
  playerIds: players.map(({ id }) => id),
});

/** A squad has three batsmen, three bowlers, a wicket-keeper and four players of any role. */
export interface CricketSelectionGroups extends Selection {
  batsman: Player[];
  bowlers: Player[];
  wicketKeeper?: Player;
  others: Player[];
}

const SPECIALISTS = 3;
const OTHERS = 4;

export function getCricketPlayersByCriteria(players: readonly Player[]): CricketSelectionGroups {
  const groups: CricketSelectionGroups = {
    ...selectionOf(players),
    batsman: [],
    bowlers: [],
    others: [],
  };
  const { batsman, bowlers, others } = groups;
  for (const player of players) {
    if (player.role === 'Batsman' && batsman.length < SPECIALISTS) batsman.push(player);
    else if (player.role === 'Bowler' && bowlers.length < SPECIALISTS) bowlers.push(player);
    else if (player.role === 'Wicket-Keeper' && !groups.wicketKeeper) groups.wicketKeeper = player;
    else others.push(player);
  }
  return groups;
}

/** True if another player with this role fits in. */
export function isCricketPlayerEligleForCriteria(
  { batsman, bowlers, wicketKeeper, others }: CricketSelectionGroups,
  role: string,
): boolean {
  const roomForAny = others.length < OTHERS;
  switch (role) {
    case 'Batsman':
      return roomForAny || batsman.length < SPECIALISTS;
    case 'Bowler':
      return roomForAny || bowlers.length < SPECIALISTS;
    case 'Wicket-Keeper':
      return roomForAny || !wicketKeeper;
    case 'All-Rounder':
      return roomForAny;
    default:
      return false;
  }
}

export const isCricketCriteriaSuccess = (
  { batsman, bowlers, wicketKeeper, others }: CricketSelectionGroups,
  creditsLeft: number,
): boolean =>
  batsman.length === SPECIALISTS &&
  bowlers.length === SPECIALISTS &&
  wicketKeeper !== undefined &&
  others.length === OTHERS &&
  creditsLeft >= 0;

export interface FootballSelectionGroups extends Selection {
  defender: Player[];
  forward: Player[];
  midFielder: Player[];
  goalKeeper?: Player;
}

const OUTFIELD = [
  { group: 'defender', role: 'Defender', position: 'D', min: 3, max: 5 },
  { group: 'forward', role: 'Forward', position: 'F', min: 1, max: 3 },
  { group: 'midFielder', role: 'Mid-Fielder', position: 'M', min: 3, max: 5 },
] as const;

const OUTFIELD_PLACES = 10;
const ELEVEN = 11;

/** A player without a role is assigned by position, but only while the group has room. */
export function getFootballPlayersByCriteria(players: readonly Player[]): FootballSelectionGroups {
  const groups: FootballSelectionGroups = {
    ...selectionOf(players),
    defender: [],
    forward: [],
    midFielder: [],
  };
  for (const player of players) {
    const place = OUTFIELD.find(
      ({ group, role, position, max }) =>
        player.role === role || (player.position === position && groups[group].length < max),
    );
    if (place) groups[place.group].push(player);
    else if (player.role === 'Goal-Keeper') groups.goalKeeper = player;
    else if (player.position === 'G') groups.goalKeeper ??= player;
  }
  return groups;
}

/**
 * True if another player with this role fits in, and the other roles can still reach their minimum.
 */
export function isFootballPlayerEligleForCriteria(
  groups: Partial<FootballSelectionGroups>,
  role: string,
): boolean {
  if (role === 'Goal-Keeper') return !groups.goalKeeper;
  const place = OUTFIELD.find((one) => one.role === role);
  const held = place && groups[place.group];
  if (!held || held.length >= place.max) return false;
  const others = OUTFIELD.filter((one) => one !== place);
  if (!others.every(({ group }) => groups[group])) return true;
  const reserved = others.map(({ group, min }) => Math.max(groups[group]?.length ?? 0, min));
  return held.length < OUTFIELD_PLACES - reserved.reduce((sum, places) => sum + places, 0);
}

/** True if the number of players with this role is valid. */
export function setFootballTabIndicator(
  groups: Partial<FootballSelectionGroups>,
  key: string,
): boolean {
  if (key === 'goalKeeper') return groups.goalKeeper !== undefined;
  const place = OUTFIELD.find(({ group }) => group === key);
  const count = place ? (groups[place.group]?.length ?? 0) : 0;
  return place !== undefined && count >= place.min && count <= place.max;
}

export const isFootballCriteriaSuccess = (
  groups: FootballSelectionGroups,
  creditsLeft: number,
): boolean =>
  ['defender', 'forward', 'midFielder', 'goalKeeper'].every((key) =>
    setFootballTabIndicator(groups, key),
  ) &&
  groups.playerIds.length === ELEVEN &&
  creditsLeft >= 0;
