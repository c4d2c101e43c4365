import type { Player, Squad } from './records/squad';

/** The players of the announced lineup, then the others. */
export const sortLineupFirst = (players: readonly Player[]): Player[] => [
  ...players.filter((player) => player.is_playing),
  ...players.filter((player) => !player.is_playing),
];

/** Whether every player whom the user picked is playing. Nothing is wrong while either side is missing. */
export function isLineupCorrect(
  squads?: readonly Squad[] | null,
  players?: readonly Player[] | null,
): boolean {
  if (!squads || !players?.length) return true;
  const playing = new Set(players.filter((player) => player.is_playing).map(({ id }) => id));
  return squads.every(({ squad }) => (squad ?? []).every(({ id }) => playing.has(id)));
}

/** The teams of which the players say who is in the lineup. */
export const announcedTeams = (players: readonly Player[]) =>
  new Set(players.filter((player) => player.is_playing).map((one) => one.team_id));

/** Whether they say so of every team. */
export function areLineupsAnnounced(players: readonly Player[] = []): boolean {
  const teams = announcedTeams(players);
  return players.length > 0 && players.every((player) => teams.has(player.team_id));
}

/** Whether so many players are the lineups of both teams. Kabaddi's may hold some of the bench as well. */
export const isWholeLineup = (count: number, isKabaddi: boolean): boolean =>
  isKabaddi ? count >= 14 : count === 22;
