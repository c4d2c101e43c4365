import { screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';
import type { UserData } from '../../core/records/user';
import type { TabRouteName } from './routes';

test.each<[TabRouteName, string | RegExp, UserData?]>([
  ['Alerts', 'Create or Join Club'],
  ['InviteFriends', /total earnings/],
  // After the sign-in, only the user's id is known.
  ['Kyc', 'Not Added', { id: 4 }],
  ['PromoCode', /don't have any/],
  ['RedeemPerqsOffers', '0'],
  ['Streaks', 'Expired'],
])('without a response, %s does not show "%s"', async (name, claim, user = {}) => {
  await openScreen(name, { user, actions: {} });
  expect(screen.root).toBeOnTheScreen();
  expect(screen.queryByText(claim)).toBeNull();
});
