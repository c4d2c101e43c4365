import type { Innings, MatchDetails } from '../../../core/records/score';

/** In order of play. An innings that has not started may be undefined. */
export function getInnings(details: MatchDetails = {}): (Innings | undefined)[] {
  const { format, innings1, innings2, innings3, innings4 } = details;
  const first = [innings1, innings2];
  return format === 'test' ? [...first, innings3, innings4] : first;
}

/**
 * Each innings contains the bowling of its own team, which is shown with the other innings of the
 * pair.
 */
export const getPairedIndex = (index: number): number => (index % 2 === 0 ? index + 1 : index - 1);

/** Returns the titles of the tabs by key. The key of an innings is its position. */
export function getCricketTabTitles(details: MatchDetails = {}): Record<string, string> {
  const titles: Record<string, string> = {};
  getInnings(details).forEach((innings, index) => {
    if (!innings?.batting_stats?.length) return;
    const number = details.format === 'test' ? `Inn ${index < 2 ? 1 : 2}` : '';
    titles[index] = `${innings.team_name}  ${number} `;
  });
  if (details.venue || details.toss) {
    titles.fullSquad = 'Full Squad';
    titles.summary = 'Summary';
  }
  return titles;
}
