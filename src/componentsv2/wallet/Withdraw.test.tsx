import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { eventHandlers } from '../../ui/hooks/useAfterRender';

const user = { id: 4, dob: '1994-08-12', state: 'KA', email_verified: true };
const paymentList = {
  ...store.getState().withdrawReducer.paymentList,
  upi: { beneId: 7, account_number: 'asha@upi' },
  bank: {},
  tds_info: {},
};

test('a user without enough money at first still has to pass the identity checks', async () => {
  const verifyWithdrawOtpAsync = jest.fn(async (_withdrawal: object) => {});
  await openScreen('Withdraw', {
    user,
    store: {
      userReducer: {
        userProfileLoaded: true,
        walletInfoLoaded: true,
        walletBalance: { withdrawal_amount: 20 },
      },
      withdrawReducer: { paymentList },
    },
    actions: {
      getWithdrawInfo: async () => true,
      fetchPaymentList: async () => true,
      hideErrorMessage: () => {},
      verifyWithdrawOtpAsync,
    },
  });
  screen.getByText('Not enough Balance');
  const updateUser = (userData: object) => {
    const walletBalance = { withdrawal_amount: 500 };
    return act(async () =>
      store.dispatch({
        type: t.GET_WITHDRAW_INFO,
        walletBalance,
        userData: { ...user, ...userData },
      }),
    );
  };
  const withdraw = () => act(async () => fireEvent.press(screen.getByText(/^WITHDRAW/)));
  await updateUser({});
  fireEvent.press(screen.getByLabelText('Amount, ₹0'));
  for (const digit of ['1', '0', '0']) fireEvent.press(screen.getByLabelText(digit));
  await withdraw();
  expect(currentRoute().name).toBe('Kyc');
  expect(verifyWithdrawOtpAsync).not.toHaveBeenCalled();

  await updateUser({ pan_status: 'Verified', beneficiary_status: 'Verified' });
  await act(async () => NavigationService.goBack());
  // The button ignores further presses for a moment.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
  // A busy phone delivers several taps before the next render.
  await act(async () => {
    for (const label of ['Backspace', '5', /^WITHDRAW/, '0']) {
      fireEvent.press(screen.getByLabelText(label));
      eventHandlers.onTouchEndCapture();
    }
  });
  expect(verifyWithdrawOtpAsync).toHaveBeenCalledTimes(1);
  expect(verifyWithdrawOtpAsync.mock.calls[0]?.[0]).toMatchObject({ amount: '105' });
});
