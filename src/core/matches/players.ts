import { groupBy, orderBy } from '../lists';
import type { Id } from '../records/id';
import type { Player } from '../records/squad';

const CRICKET_ROLES: readonly unknown[] = ['Batsman', 'Bowler', 'All-Rounder', 'Wicket-Keeper'];
const FOOTBALL_ROLES: readonly unknown[] = ['Goal-Keeper', 'Defender', 'Mid-Fielder', 'Forward'];

const filterByRole = (players: Player[], role: string): Player[] =>
  players.filter((player) => player.role === role);

/** No screen uses this. Returns all players if cricket has no such role. */
export const filterCricketPlayers = (players: Player[], role: string): Player[] =>
  CRICKET_ROLES.includes(role) ? filterByRole(players, role) : players;

/** No screen uses this. Returns all players if football has no such role. */
export const filterFootballPlayers = (players: Player[], role: string): Player[] =>
  FOOTBALL_ROLES.includes(role) ? filterByRole(players, role) : players;

type Column =
  'role' | 'name' | 'team_id' | 'event_total_points' | 'event_player_credit' | 'picked_by';

const COLUMNS: Record<string, Column> = {
  player: 'name',
  points: 'event_total_points',
  credits: 'event_player_credit',
  pickBy: 'picked_by',
};

const sortByColumn = (players: Player[], column?: Column, descending?: boolean): Player[] =>
  column ? orderBy(players, (player) => player[column], descending) : players;

/**
 * No screen uses this. Ascending, by "type", "player", "points", "credits" or "pickBy". Other keys
 * keep the order.
 */
export const sortPlayers = (players: Player[], key: string): Player[] =>
  sortByColumn(players, key === 'type' ? 'role' : COLUMNS[key]);

/**
 * No screen uses this. Like `sortPlayers`, but with "team" instead of "type". Descending if `order`
 * is true.
 */
export const sortPlayersByCategory = (
  players: Player[],
  { type, order }: { type: string; order?: boolean },
): Player[] => sortByColumn(players, type === 'team' ? 'team_id' : COLUMNS[type], order === true);

/** Players who are not in the list have 0 points. */
export function livePoints(players: readonly Player[] = []): (id?: Id) => number {
  const points = new Map(players.map(({ id, total_points }) => [String(id), total_points ?? 0]));
  return (id) => points.get(String(id)) ?? 0;
}

/** React Native's `Image` cannot show SVG files. Each logo also exists as a PNG. */
export const teamPicture = (logo?: string): string | undefined => logo?.replace('.svg', '.png');

/** "Rohan Palsokar" becomes "R Palsokar". `letters` is the length of the first name. */
export function shortName(name = '', letters = 1): string {
  const names = name.trim().split(/\s+/);
  const shorten = (one: string, index: number) => one.slice(0, index === 0 ? letters : 1);
  return names
    .map((one, index) => (index < names.length - 1 ? shorten(one, index) : one))
    .join(' ');
}

/** Lengthens short names until they are unique, such as "Ram Singh" and "Raj Singh". */
export function disambiguateNames(players: readonly Player[]): Player[] {
  const byShortName = groupBy(players, ({ name }) => shortName(name));
  return players.map((player) => {
    const { name = '' } = player;
    const others = (byShortName[shortName(name)] ?? []).filter((other) => other.name !== name);
    if (others.length === 0) return player;
    const getShortName = (letters: number) => shortName(name, letters);
    const isUnique = (letters: number) =>
      others.every((other) => shortName(other.name, letters) !== getShortName(letters));
    const letters = Array.from(name, (_, index) => index + 1).find(isUnique);
    return { ...player, short_name: letters ? getShortName(letters) : name };
  });
}
