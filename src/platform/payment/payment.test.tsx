/*
 * Runs three checkouts in a row on fake time, with a mocked gateway and a mocked app state. The
 * first never opens, the second opens, and the third fails at once, so exactly two errors are
 * expected.
 */
import { AppState, type AppStateStatus } from 'react-native';

import { payment } from './index';

interface Gateway {
  onVerify: (orderId: string) => void;
  onError: (failure: object, orderId?: string) => void;
}
/**
 * Filled when `subscribe` sets up the gateway. Jest lets a mock factory use an outer variable only
 * if its name starts with "mock".
 */
let mockGateway: Gateway;
jest.mock('react-native-cashfree-pg-sdk', () => ({
  CFPaymentGatewayService: {
    setCallback: (callbacks: Gateway) => (mockGateway = callbacks),
    setEventSubscriber: () => {},
    doPayment: () => {},
  },
}));

const text = () => 'no money';
const failure = { getStatus: text, getMessage: text, getCode: text, getType: text };
const theme = {
  navigationBarBackgroundColor: '#fff',
  navigationBarTextColor: '#fff',
  buttonBackgroundColor: '#fff',
  buttonTextColor: '#fff',
  primaryTextColor: '#fff',
  secondaryTextColor: '#fff',
};
const open = (orderId: string) =>
  payment.open({ sessionId: 's', orderId, environment: 'SANDBOX', modes: ['UPI'], theme });

test('a checkout that fails or does not open reports one error', () => {
  jest.useFakeTimers();
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  const onError = jest.fn<void, [error: { code: string }, orderId: string]>();
  payment.subscribe({ onVerify: () => {}, onError });
  // Six times the 10 seconds that a checkout has for opening, so a timer that was not cancelled
  // would fire and add an error.
  const wait = () => jest.advanceTimersByTime(60_000);

  open('never opens');
  wait();
  open('opens');
  listeners.forEach((notify) => notify('background'));
  wait();
  open('fails at once');
  // Leaves out the order id, so the expected "fails at once" can only come from the order
  // remembered by `open`.
  mockGateway.onError(failure);
  wait();
  expect(onError.mock.calls.map(([{ code }, orderId]) => [code, orderId])).toEqual([
    ['checkout_missing', 'never opens'],
    ['no money', 'fails at once'],
  ]);
  // Each checkout has also removed its app state listener, whether it timed out, opened or failed.
  expect(listeners.size).toBe(0);
});
