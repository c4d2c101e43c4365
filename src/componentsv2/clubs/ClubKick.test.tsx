import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';

test('a member who has left does not keep the captain from removing others', async () => {
  const [asha, ravi, meera] = ['AshaXI', 'Ravi', 'Meera'].map((team_name, index) => ({
    id: index + 1,
    team_name,
  }));
  const members = [asha!, ravi!, meera!];
  const clubKick = jest.fn<Promise<boolean>, Parameters<Actions['clubKick']>>(
    async (_club, ids) => !ids.includes(2),
  );
  await openScreen('ClubKick', {
    params: { clubId: 9 },
    store: { socialReducer: { clubDetails: { id: 9, admin_id: 1, members } } },
    actions: {
      clubKick,
      clubDetails: async (_club, onMembers) => {
        onMembers?.([asha!, meera!]);
        return true;
      },
    },
  });
  const remove = async () => {
    fireEvent.press(screen.getByText('KICK SELECTED PLAYERS'));
    await act(async () => {
      fireEvent.press(screen.getByText('Yes'));
    });
  };
  // A busy phone delivers both taps before the next render.
  act(() => {
    fireEvent.press(screen.getByRole('checkbox', { name: 'Ravi' }));
    fireEvent.press(screen.getByRole('checkbox', { name: 'Meera' }));
  });
  await remove();
  expect(screen.queryByText('Ravi')).toBeNull();
  await remove();
  expect(clubKick.mock.lastCall?.[1]).toEqual([3]);
  expect(currentRoute().name).toBe('ClubDetail');
});
