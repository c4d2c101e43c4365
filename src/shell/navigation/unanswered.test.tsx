import { screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';
import type { TabRouteName } from './routes';

test.each<[TabRouteName, string | RegExp]>([
  ['Alerts', 'Create or Join Club'],
  ['InviteFriends', /total earnings/],
  ['Kyc', 'Not Added'],
  ['PromoCode', /don't have any/],
  ['RedeemPerqsOffers', '0'],
  ['Streaks', 'Expired'],
])('while no answer has come, %s does not say "%s"', async (name, claim) => {
  await openScreen(name, { actions: {} });
  expect(screen.root).toBeOnTheScreen();
  expect(screen.queryByText(claim)).toBeNull();
});
