import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { PrivateLeagueKind } from './privateleague/privateLeague';

const createLeague = jest.fn(async () => {});
const open = (selectedLeague: PrivateLeagueKind) =>
  openScreen('PickPrivateLeagueSquad', {
    params: { matchId: 7, leagueName: 'Office', selectedLeague },
    store: {
      leaguesReducer: {
        squadsByMatchId: {
          7: { squads: [1, 2, 3].map((id) => ({ id, team_name: `Squad ${id}` })) },
        },
      },
    },
    actions: { createLeague },
  });

test('the selected squad is passed to the form', async () => {
  await open('UnLimited');
  fireEvent.press(screen.getByText('Squad 3'));
  fireEvent.press(screen.getByText('NEXT'));
  expect(currentRoute().params).toMatchObject({
    selectedSquad: 3,
    leagueName: 'Office',
    matchId: 7,
  });
});

test('CREATE creates a practice league, but ignores a tap right after opening', async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(5000);
  await open('Practice');
  clock.mockReturnValue(5300);
  await act(async () => fireEvent.press(screen.getByText('CREATE')));
  expect(createLeague).not.toHaveBeenCalled();
  clock.mockReturnValue(6000);
  await act(async () => fireEvent.press(screen.getByText('CREATE')));
  expect(createLeague).toHaveBeenCalledTimes(1);
  expect(createLeague).toHaveBeenCalledWith(
    '1',
    expect.objectContaining({ squad_id: 1, entry_fee: 0, max_limit: 'unlimited' }),
    expect.anything(),
    undefined,
  );
  clock.mockRestore();
});
