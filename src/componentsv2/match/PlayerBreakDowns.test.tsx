/*
 * Checks that the breakdown screen lists statistics only when they were loaded for the match being
 * shown.
 */
import { screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';

test.each([
  ['the same match', 7, 1],
  ['another one', 6, 0],
])(
  'the breakdown appears only if the loaded statistics are of %s',
  async (_, breakDownMatchId, rows) => {
    // The points differ on purpose: 3 in the route, 15 in the store. The header must show 15, so
    // the loaded squads win over what the previous screen passed.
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
    // Shows no rows until all are loaded, since a part would not add up to the total.
    expect(screen.queryAllByText('Final squad')).toHaveLength(rows);
  },
);
