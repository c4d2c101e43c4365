/*
 * Picks the statistics request that fits a match's sport and returns its promise, so a caller can
 * wait for the load without telling the sports apart.
 */
import { FOOTBALL, KABADDI } from '../core/matches/sports';
import type { Id } from '../core/records/id';
import type { MatchData } from '../core/records/match';
import type { Actions } from '.';

export function loadPointStatistics(
  actions: Actions,
  matchId: Id,
  { sportId, match_type: type = '' }: Pick<MatchData, 'sportId' | 'match_type'>,
): Promise<void> {
  if (Number(sportId) === FOOTBALL) return actions.footballMatchPlayerStats(matchId);
  if (Number(sportId) === KABADDI) return actions.kabaddiMatchPlayerStats(matchId);
  // Only the exact type 'ODI' is renamed, to 'one-day'; other types go out as they came.
  return actions.matchPlayerStats(type === 'ODI' ? 'one-day' : type, matchId);
}
