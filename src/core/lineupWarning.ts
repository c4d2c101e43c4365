/*
 * Counts the players of a squad who are not playing, but only for an upcoming match whose lineups
 * are added, confirmed and of a plausible size.
 */
import { isWholeLineup } from './lineups';
import type { MatchData } from './records/match';
import type { Player, Squad } from './records/squad';

export interface LineupWarning {
  missing: number;
  /** Both lineups are complete. */
  isFinal: boolean;
}

const TEAM_SIZE = 11;

/** Returns undefined if all players are playing, or while the lineups can still change. */
export function lineupWarning(
  squad: Squad,
  match: MatchData,
  players: readonly Player[] = [],
): LineupWarning | undefined {
  if (match.match_status !== 'upcoming' || !match.playing_xi_added) return undefined;
  const playing = players.filter((player) => player.is_playing);
  const isFinal = isWholeLineup(playing.length, Number(match.sportId) === 3);
  // 14 playing players are final in kabaddi, but in other sports they are neither 11 nor 22 and
  // give no warning.
  if (match.is_unconfirmed_xi || !(isFinal || playing.length === TEAM_SIZE)) return undefined;

  // Ids can be numbers in one list and strings in the other.
  const ids = new Set(playing.map(({ id }) => String(id)));
  const missing = squad.squad?.filter(({ id }) => !ids.has(String(id))).length ?? 0;
  return missing > 0 ? { missing, isFinal } : undefined;
}
