import { screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';

test.each([
  ['this match', 7, 1],
  ['the one before, in which he played as well', 6, 0],
])(
  'a player has the total of his match, and statistics of %s',
  async (_, breakDownMatchId, rows) => {
    await openScreen('CricketPlayerBreakDown', {
      params: { player: { id: 1, player_id: 501, total_points: 3 }, is_playing: true, matchId: 7 },
      store: {
        leaguesReducer: {
          breakDownMatchId,
          matchPlayerBreakDown: { 501: { batting: [{ name: 'Runs', value: 12, points: 12 }] } },
          squadsByMatchId: { 7: { players: [{ id: 1, total_points: 15 }] } },
        },
      },
      actions: {},
    });
    screen.getByText('15 pts');
    expect(screen.queryAllByText('Runs')).toHaveLength(rows);
    // Until all is known, a part is no account of the total.
    expect(screen.queryAllByText('Final squad')).toHaveLength(rows);
  },
);
