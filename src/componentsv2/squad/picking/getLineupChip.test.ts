import { getLineupChip } from './getLineupChip';

test.each([
  ['cricket', 0, 15, 'Played in last match'],
  ['cricket', 0, 0, 'Lineups not out yet'],
  ['cricket', 21, 15, 'More may get added'],
  ['cricket', 22, 0, 'Lineups Out'],
  ['football', 23, 0, undefined],
  ['kabaddi', 13, 0, 'More may get added'],
  ['kabaddi', 14, 0, 'Lineups Out'],
  ['kabaddi', 24, 0, 'Lineups Out'],
] as const)(
  '%s: %i players in the lineups and %i in the last match show "%s"',
  (sport, count, previous, expected) => {
    expect(getLineupChip(count, previous, sport)?.lineupMessage).toBe(expected);
  },
);
