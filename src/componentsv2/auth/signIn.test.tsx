import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { backButton } from '../../../test/platform/backButton';
import { phoneHint } from '../../../test/platform/phoneHint';
import { smsCode } from '../../../test/platform/smsCode';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import type { AuthRouteName } from '../../shell/navigation/routes';
import { palette } from '../../ui/theme/palette';

const mobile_number = '9876543210';
const actions = {
  checkMobileExistence: jest.fn(),
  getRecentActivities: jest.fn(),
  sendOTP: jest.fn(),
  setCoachMarks: jest.fn(),
  validateOtp: jest.fn(),
  verifyMobile: jest.fn(),
};
const open = (name: AuthRouteName, params = {}) =>
  openScreen(name, { actions, user: { mobile_number }, params });

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const typeDigits = (digits: string) =>
  digits
    .split('')
    .forEach((digit, index) =>
      fireEvent.changeText(screen.getByLabelText(`Digit ${index + 1} of 4`), digit),
    );

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('Start works once it is visible, and ends the polling', async () => {
  await open('Base');
  press('Start');
  advance(1499);
  expect(currentRoute().name).toBe('Base');
  advance(100_000);
  // Only the first request shows an error message.
  expect(actions.getRecentActivities.mock.calls).toEqual([[], [true]]);
  press('Start');
  expect(currentRoute()).toEqual({
    name: 'EnterMobile',
    params: { transition: 'bottomTransition' },
  });
  advance(300_000);
  expect(actions.getRecentActivities).toHaveBeenCalledTimes(2);
});

test("the phone's numbers are offered once, and a selected one is valid", async () => {
  await open('EnterMobile');
  const field = screen.getByLabelText('Enter mobile number');
  fireEvent(field, 'focus');
  fireEvent(field, 'blur');
  expect(screen.queryByText('Please enter your mobile number')).toBeNull();
  act(() => phoneHint.select({ resultCode: -1, credential: '+91 98765-43210' }));
  expect(field).toHaveProp('value', mobile_number);
  fireEvent(field, 'focus');
  expect(phoneHint.phoneSelection).toHaveBeenCalledTimes(1);
  expect(backButton.press()).toBe(true);

  press('NEXT');
  screen.getByText('Please give your age confirmation to proceed');
  fireEvent.press(screen.getByRole('checkbox'));
  advance(1200);
  press('NEXT');
  expect(actions.checkMobileExistence.mock.lastCall?.[0]).toMatchObject({ mobile_number });
});

test('an invalid number shows an error on blur', async () => {
  await open('EnterMobile');
  const field = screen.getByLabelText('Enter mobile number');
  fireEvent.changeText(field, '5000000001');
  expect(screen.queryByText('Enter a valid mobile number')).toBeNull();
  fireEvent(field, 'blur');
  screen.getByText('Enter a valid mobile number');
  fireEvent.press(screen.getByRole('checkbox'));
  press('NEXT');
  screen.getByText('Recheck your number');
  expect(actions.checkMobileExistence).not.toHaveBeenCalled();
});

test.each([
  ['sign-up', 2, 'Otp'],
  ['login', 1, 'LoginWithOtp'],
] as const)('in the %s, the last digit and NEXT send %i requests', async (_, requests, name) => {
  await open(name);
  press('NEXT');
  screen.getByText('Please enter OTP to proceed');
  typeDigits('482');
  advance(1200);
  press('NEXT');
  screen.getByText('Please enter 4 digit number');
  typeDigits('4821');
  advance(1200);
  press('NEXT');
  expect(actions.verifyMobile).toHaveBeenCalledTimes(requests);

  const onFail = actions.verifyMobile.mock.lastCall?.[4] as () => void;
  act(onFail);
  advance(1200);
  press('NEXT');
  expect(actions.verifyMobile).toHaveBeenCalledTimes(requests + 1);
});

test('typing after a rejected OTP starts a new one', async () => {
  await open('Otp');
  typeDigits('4811');
  const onFail = actions.verifyMobile.mock.lastCall?.[4] as () => void;
  act(onFail);
  advance(1200);
  const lastDigit = screen.getByLabelText('Digit 4 of 4');
  fireEvent.changeText(lastDigit, '14');
  expect(lastDigit).toHaveProp('value', '');
  for (const [index, digit] of ['8', '2', '1'].entries()) {
    fireEvent.changeText(screen.getByLabelText(`Digit ${index + 2} of 4`), digit);
  }
  expect(actions.verifyMobile.mock.calls.map(([code]) => code)).toEqual(['4811', '4821']);
});

test('an OTP from an SMS is verified immediately, and can be requested again', async () => {
  await open('LoginWithOtp');
  screen.getByText('00:30');
  act(() => smsCode.receive('4821 is your Zorvani code.'));
  expect(actions.verifyMobile.mock.lastCall?.[0]).toBe('4821');

  for (let second = 0; second < 21; second += 1) advance(1000);
  screen.getByText('00:09');
  for (let second = 0; second < 9; second += 1) advance(1000);
  press('Resend');
  screen.getByText('00:30');
  expect(screen.getByLabelText('Digit 1 of 4')).toHaveProp('value', '');
  expect(actions.sendOTP).toHaveBeenCalledWith(mobile_number, undefined, undefined, 'resend');
  typeDigits('9999');
  expect(actions.verifyMobile.mock.lastCall?.[0]).toBe('9999');
});

test('the title says if the server did not send an OTP', async () => {
  await open('LoginWithOtp');
  screen.getByText(`OTP sent to ${mobile_number}`);
  act(() => void store.dispatch({ type: t.OTP_SENT, isOtpSent: false }));
  screen.getByText(`OTP not sent to ${mobile_number}`);
});

test.each<[AuthRouteName, string]>([
  ['Otp', 'Punch in those digits below.'],
  ['SelectState', 'Select your State'],
])('small text is dark on the bright background of %s', async (route, text) => {
  await open(route);
  expect(screen.getByText(text)).toHaveStyle({ color: palette.ink });
});

test('an OTP for a password reset does not sign the user in', async () => {
  await open('Otp', { from: 'forgotPassword' });
  expect(screen.queryByText('Change number')).toBeNull();
  typeDigits('4821');
  expect(actions.verifyMobile).not.toHaveBeenCalled();
  const [body, onResponse] = actions.validateOtp.mock.lastCall ?? [];
  expect(body).toEqual({ otp: '4821', mobile_number });
  act(() => void onResponse({ phone_verified: false }));
  expect(currentRoute().name).toBe('Otp');
  act(() => void onResponse({ phone_verified: true }));
  const params = { otp: '4821', transition: 'bottomTransition' };
  expect(currentRoute()).toEqual({ name: 'ForgotPassword', params });
});
