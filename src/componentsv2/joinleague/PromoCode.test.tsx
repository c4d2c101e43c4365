import { fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';

test('a promo code without uses left cannot be selected', async () => {
  const data = { type: 'league_type', league_type: 'pyramid' };
  const promoCodes = [
    { id: 1, promo_code: 'ONCE', is_applied: true, redeemed_count: 1, redemption_count: 1, data },
    { id: 2, promo_code: 'TWICE', redeemed_count: 1, redemption_count: 2, data },
  ];
  await openScreen('PromoCode', {
    params: { leagueData: { id: 5, match_id: 7, league_type: 'pyramid', entry_fee: 49 } },
    store: { leaguesReducer: { promoCodes } },
    actions: { getPromocodeForLeagues: async () => true },
  });
  const getInputValue = () => screen.getByLabelText('Enter promo code').props.value as string;
  fireEvent.press(screen.getByText('Used'));
  expect(getInputValue()).toBe('');
  fireEvent.press(screen.getByText('Select Coupon'));
  expect(getInputValue()).toBe('TWICE');
});
