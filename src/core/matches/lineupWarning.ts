/*
 * Counts the players of a squad who were left out of the announced lineups. The match and the
 * number of playing players are checked first, then createMissingCheck judges each player of the
 * squad, which spares those whose team has yet to announce.
 */
import type { MatchData } from '../records/match';
import type { Player, Squad } from '../records/squad';
import { createMissingCheck, isWholeLineup } from './lineups';
import { KABADDI } from './sports';

export interface LineupWarning {
  missing: number;
  /** Both lineups are complete. */
  isFinal: boolean;
}

const TEAM_SIZE = 11;

/** Returns undefined if no player is missing, or while the lineups can still change. */
export function lineupWarning(
  squad: Squad,
  match: MatchData,
  players: readonly Player[] = [],
): LineupWarning | undefined {
  if (match.match_status !== 'upcoming' || !match.playing_xi_added) return undefined;
  const playingCount = players.filter((player) => player.is_playing).length;
  // `sportId` can be a string, which would fail the strict comparison.
  const isFinal = isWholeLineup(playingCount, Number(match.sportId) === KABADDI);
  if (match.is_unconfirmed_xi || !(isFinal || playingCount === TEAM_SIZE)) return undefined;

  // A squad without a player list has 0 missing, so it gets no warning.
  const missing = squad.squad?.filter(createMissingCheck(players)).length ?? 0;
  return missing > 0 ? { missing, isFinal } : undefined;
}
