import type { Match } from '../../../core/records/match';
import { getRecentMatches } from './getRecentMatches';
import { orderSpilt } from './sectionOrder';

test.each([
  ['cricket football games kabaddi', 'cricket football stats1 games stats2 kabaddi'],
  ['cricket games football', 'cricket stats1 games stats2 football'],
  ['cricket stats2', 'cricket stats2'],
  ['cricket', 'cricket stats1 stats2'],
])('the order %s becomes %s', (order, expected) => {
  expect(orderSpilt(order.split(' '))).toEqual(expected.split(' '));
});

test('past matches are included for 23 hours if they are among the latest ten', () => {
  const now = Date.parse('2024-05-02T12:00:00Z');
  const over = (hours: number): Match => ({
    match_status: 'completed',
    match_completed_at: new Date(now - hours * 3600_000).toISOString(),
  });
  const old: Match = { match_status: 'ongoing', match_completed_at: '2024-01-01T00:00:00Z' };
  const kept = [over(22), old, { match_status: 'cancelled' } as const];
  expect(getRecentMatches([...kept, over(24)], now)).toEqual(kept);
  expect(getRecentMatches([...Array<Match>(10).fill(over(24)), old], now)).toEqual([]);
});
