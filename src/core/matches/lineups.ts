import type { Player, Squad } from '../records/squad';

export const sortLineupFirst = (players: readonly Player[]): Player[] => [
  ...players.filter((player) => player.is_playing),
  ...players.filter((player) => !player.is_playing),
];

/** True if all players of the squads are playing. Also true until squads and players are loaded. */
export function isLineupCorrect(
  squads?: readonly Squad[] | null,
  players?: readonly Player[] | null,
): boolean {
  if (!squads || !players?.length) return true;
  const playing = new Set(players.filter((player) => player.is_playing).map(({ id }) => id));
  return squads.every(({ squad }) => (squad ?? []).every(({ id }) => playing.has(id)));
}

export const announcedTeams = (players: readonly Player[]) =>
  new Set(players.filter((player) => player.is_playing).map((one) => one.team_id));

export function areLineupsAnnounced(players: readonly Player[] = []): boolean {
  const teams = announcedTeams(players);
  return players.length > 0 && players.every((player) => teams.has(player.team_id));
}

/**
 * Returns a function that is true for players who are not playing, unless their team has not
 * announced its lineup yet. `players` are all players of the match.
 */
export function createMissingCheck(players: readonly Player[] = []): (player: Player) => boolean {
  const announced = announcedTeams(players);
  const waiting = new Set(players.map((one) => one.team_id).filter((id) => !announced.has(id)));
  const playersById = new Map(players.map((player) => [String(player.id), player]));
  return (player) => {
    // Undefined if the player has left the team since the squad was saved.
    const current = playersById.get(String(player.id));
    return !current?.is_playing && !waiting.has((current ?? player).team_id);
  };
}

/** True if the number of players matches two lineups. Kabaddi lineups may include substitutes. */
export const isWholeLineup = (count: number, isKabaddi: boolean): boolean =>
  isKabaddi ? count >= 14 : count === 22;
