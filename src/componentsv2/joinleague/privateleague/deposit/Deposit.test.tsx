import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { webView } from '../../../../../test/platform/webView';
import { setEventSender } from '../../../../core/analytics';
import { store } from '../../../../core/store';
import { AddMoneyForm } from './AddMoneyForm';
import { Deposit } from './Deposit';
import { getCashTreeBonus, getCurrentOffers } from './depositForm';

setEventSender(async () => {});

const loaded = { isLoading: false, canGoBack: false };
test('the payment is verified when its page opens a URL with the order id', () => {
  const actions = {
    addMoney: jest.fn(async (_amount, _from, onLink: (link: string) => void) => onLink('pay')),
    verifyOrder: jest.fn(async () => {}),
    showErrorMessage: jest.fn(),
  };
  const onEnd = jest.fn();
  render(
    <Provider store={store}>
      <Deposit
        actions={actions}
        onEnd={onEnd}
        userReducer={{ userData: { id: 4 }, bonusTree: {} }}
      />
    </Provider>,
  );
  fireEvent.press(screen.getByText('+ ₹200'));
  fireEvent.press(screen.getByText('ADD MONEY'));
  expect(webView.props.source).toEqual({ uri: 'pay' });
  act(() => webView.props.onNavigate?.('https://pay.example/verify-order?orderid=', loaded));
  expect(onEnd).not.toHaveBeenCalled();
  act(() => webView.props.onNavigate?.('https://pay.example/verify-order?orderid=o_1&a=b', loaded));
  expect(onEnd).toHaveBeenCalled();
  const ignored = expect.any(Function);
  expect(actions.verifyOrder.mock.calls).toEqual([[4, 'o_1', ignored, ignored]]);
});

const onFieldChange = jest.fn();
const onAmountSelect = jest.fn();
const renderForm = (addMoney: string | number) =>
  render(
    <AddMoneyForm
      {...{ addMoney, onFieldChange, onAmountSelect }}
      addMoneyError
      directButton={[]}
      userReducer={{ bonusTree: {} }}
      onAddMoneyClick={() => {}}
    />,
  );

test('only whole amounts in range can be paid, and quick amounts add up', () => {
  renderForm('24');
  screen.getByText('Minimum amount is ₹ 25');
  expect(screen.queryByText('ADD MONEY')).toBeNull();
  screen.unmount();

  renderForm(150.5);
  expect(screen.getByDisplayValue('150')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'ADD MONEY' })).toBeDisabled();
  screen.unmount();

  renderForm('300');
  fireEvent.press(screen.getByText('+ ₹500'));
  expect(onAmountSelect).toHaveBeenCalledWith(500, false);
  expect(onFieldChange).toHaveBeenCalledWith(800);
});

test('only unexpired deposit offers are shown', () => {
  const offer = { type: 'deposit_bonus', description: 'Ten more', expiry: '2030-01-02' };
  const offers = [
    { ...offer, deposit_amount: 100 },
    { ...offer, deposit_amount_min: 50, deposit_amount_max: 90 },
    { ...offer, type: 'other', deposit_amount: 5 },
    { ...offer, expiry: '2029-01-01', deposit_amount: 5 },
  ];
  const now = Date.parse('2030-01-01');
  expect(getCurrentOffers(offers, '2030-01-02', now)).toMatchObject([
    { range: 'On deposit of ₹100', amount: 100 },
    { range: 'On deposit between ₹50-₹90', amount: 90 },
  ]);
  expect(getCurrentOffers(offers, '2029-12-31', now)).toEqual([]);
});

test('the cash tree bonus is only shown to users without other bonuses', () => {
  const cash_tree = [{ bonus_offer: { offer_text: 'Get 10%', min_amount: 100 } }];
  expect(getCashTreeBonus({ cash_tree }, 101)).toBe('10%');
  expect(getCashTreeBonus({ cash_tree }, 100)).toBeUndefined();
  expect(getCashTreeBonus({ cash_tree, signup_bonus: 50 }, 101)).toBeUndefined();
});
