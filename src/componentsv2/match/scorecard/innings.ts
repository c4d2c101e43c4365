import type { Innings, MatchDetails } from '../../../core/records/score';

/** The innings in the order of play. One that has not begun may be missing. */
export function getInnings(details: MatchDetails = {}): (Innings | undefined)[] {
  const { format, innings1, innings2, innings3, innings4 } = details;
  const first = [innings1, innings2];
  return format === 'test' ? [...first, innings3, innings4] : first;
}

/** The place of the innings that makes a pair with this one: the bowling to one is told with the other. */
export const getPairedIndex = (index: number): number => (index % 2 === 0 ? index + 1 : index - 1);

/** The tabs of a cricket score by their keys, which are the places of the innings for those that have begun. */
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
