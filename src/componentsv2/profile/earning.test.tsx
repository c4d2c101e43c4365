import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { xpOfLevel } from '../../../sandbox/users/levels';
import { seedUser } from '../../../sandbox/users/seedUser';
import { setUpSignedInUser } from '../../../test/actionCreators';
import { openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

const { sandbox, me } = setUpSignedInUser();

test('XP that reaches a level shows the next reward, and updates the home screen', async () => {
  seedUser(sandbox.world, me().mobileNumber, { xp: xpOfLevel(14) - 1 });
  await openScreen('MyProfile', { user: { id: me().id } });
  await screen.findByText('Level 14 Reward');
  fireEvent.press(screen.getByText('CLAIM 20XP'));
  await screen.findByText('Level 16 Reward');
  expect(store.getState().matchReducer.profileStats).toMatchObject({ level: 14 });
});

test('the reward of a mission is in the wallet immediately', async () => {
  const { bonus } = sandbox.world.ledger.balance(me().id);
  await openScreen('Streaks', { user: { id: me().id } });
  fireEvent.press(await screen.findByText(/^Claim Rs\. 10/));
  await waitFor(() =>
    expect(store.getState().userReducer.walletBalance).toMatchObject({ bonus_amount: bonus + 10 }),
  );
});

test('the missions of the next season appear when a season ends', async () => {
  const seasons = [
    // The phone's clock may be ahead of the server's.
    { mission: [{ id: 1, mission_name: 'Old' }], end_date: new Date(Date.now() - 4500).toJSON() },
    { mission: [{ id: 2, mission_name: 'New' }] },
  ];
  const seasonMissions = async () => {
    const season = seasons.length > 1 ? seasons.splice(0, 1) : seasons;
    store.dispatch({ type: t.SEASON_MISSIONS, season });
    return true;
  };
  await openScreen('Streaks', {
    user: { id: me().id },
    store: { matchReducer: { serverTimeDiff: 0 } },
    actions: { seasonMissions },
  });
  await screen.findByText('New');
});

test('XP that was claimed without a response cannot be claimed again', async () => {
  seedUser(sandbox.world, me().mobileNumber, { xp: xpOfLevel(16) - 1 });
  await openScreen('MyProfile', { user: { id: me().id } });
  await screen.findByText('Level 16 Reward');
  sandbox.interference.add({ path: '/user/social/claimxp', lost: true });
  fireEvent.press(screen.getByText('CLAIM 5XP'));
  await screen.findByText('Level 18 Reward');
  expect(screen.queryByText('CLAIM 5XP')).toBeNull();
});
