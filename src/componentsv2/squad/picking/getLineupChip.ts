import { isWholeLineup } from '../../../core/matches/lineups';
import type { SportRules } from '../rules/sportRules';

interface LineupChip {
  lineupMessage: string;
  borderColor: string;
  lineupCountColor?: string;
  lineupMessageColor?: string;
}

const green = '#00CE22';

/** `count` is for the announced lineups, `previousCount` for those of the last match. */
export function getLineupChip(
  count: number,
  previousCount: number,
  sport: SportRules['sport'],
): LineupChip | undefined {
  if (count === 0) {
    return previousCount > 0
      ? { lineupMessage: 'Played in last match', borderColor: '#FFEE00' }
      : { lineupMessage: 'Lineups not out yet', borderColor: '#F96E6E' };
  }
  if (isWholeLineup(count, sport === 'kabaddi')) {
    return { lineupMessage: 'Lineups Out', borderColor: green, lineupMessageColor: green };
  }
  if (count > 22) return undefined;
  return {
    lineupMessage: 'More may get added',
    borderColor: green,
    lineupCountColor: green,
    lineupMessageColor: 'rgba(255,255,255,0.6)',
  };
}
