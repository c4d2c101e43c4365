import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { backButton } from '../../../test/platform/backButton';
import { camera } from '../../../test/platform/camera';
import { webView } from '../../../test/platform/webView';
import * as aadhaar from '../../api/aadhaar';
import { resetAadhaarStateAction } from '../../api/kyc';
import { AADHAAR_KYC_INITIATE_SUCCESS, GET_PROFILE } from '../../core/actionTypes';
import type { UserData } from '../../core/records/user';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/aadhaar');
const { readAadhaar, sendAadhaarCode, verifyAadhaarCode } = jest.mocked(aadhaar);

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const refusal = (status: number | undefined, data = {}) =>
  ({ ok: false, failed: true, status, data }) as const;

const showErrorMessage = jest.fn();
const updateUserDataAction = jest.fn();
const images = { imageName: 'file:///cut.jpg', image: 'data:image/jpeg;base64,Y3V0' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const openPhoto = () =>
  openScreen('KycAadharCamera', {
    params: { images },
    actions: { showErrorMessage, updateUserDataAction },
  });

const openPageState = { initiate: false, success: true, uri: 'https://id.example/page', userId: 7 };
const openPage = (profile: UserData, userId = 7) => {
  const getProfile = jest.fn(async (onProfile?: (response?: UserData) => void) =>
    onProfile?.(profile),
  );
  return openScreen('KycAadhaar', {
    params: { fromScreen: 'AddMoney', depositAmount: 500 },
    user: { id: 7 },
    store: {
      userReducer: { userProfileLoaded: true },
      kycReducer: { aadhaar: { ...openPageState, userId } },
    },
    actions: {
      showErrorMessage,
      getProfile,
      resetAadhaarStateAction: () => store.dispatch(resetAadhaarStateAction()),
    },
  }).then(() => getProfile);
};
const navigatePage = (url: string) =>
  act(async () => webView.props.onNavigate?.(url, { isLoading: true, canGoBack: true }));

test('a user who is verified on the page continues to the deposit', async () => {
  const getProfile = await openPage({ aadhar_status: 'Verified' });
  const { onNavigate } = webView.props;
  await navigatePage('https://id.example/consent');
  expect(screen.getByTestId('web-view')).toBeTruthy();
  await navigatePage('https://id.example/callback?ok');
  onNavigate?.('https://id.example/callback?ok', { isLoading: false, canGoBack: true });
  expect(screen.queryByTestId('web-view')).toBeNull();
  await wait(2000);
  expect(getProfile).toHaveBeenCalledTimes(1);
  expect(currentRoute()).toEqual({ name: 'AddMoney', params: { deposit_amount: 500 } });
});

test('a failed verification shows the reason and can be repeated', async () => {
  const getProfile = await openPage({ aadhar_status: 'Rejected' });
  await navigatePage('https://id.example/callback');
  await wait(2000);
  expect(showErrorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Aadhaar Verification failed' }),
  );
  expect(screen.getByText('Continue with Digilocker')).toBeTruthy();

  await act(async () => {
    store.dispatch({
      type: AADHAAR_KYC_INITIATE_SUCCESS,
      payload: { uri: openPageState.uri, userId: 7 },
    });
  });
  await navigatePage('https://id.example/callback');
  await wait(2000);
  expect(getProfile).toHaveBeenCalledTimes(2);
});

test('a failed profile request after the verification is repeated', async () => {
  const getProfile = await openPage({ aadhar_status: 'Verified' });
  getProfile.mockImplementationOnce(async (onProfile) => onProfile?.());
  await navigatePage('https://id.example/callback');
  await wait(4000);
  expect(showErrorMessage).not.toHaveBeenCalled();
  expect(currentRoute().name).toBe('AddMoney');
});

test('the check is skipped if a profile that loads late is verified', async () => {
  await openScreen('KycAadhaar', {
    params: { fromScreen: 'AddMoney', depositAmount: 500 },
    actions: {},
  });
  expect(screen.queryByText('Before we play')).toBeNull();
  const userData: UserData = { aadhar_status: 'Verified' };
  await act(async () => store.dispatch({ type: GET_PROFILE, userData }));
  expect(currentRoute()).toEqual({ name: 'AddMoney', params: { deposit_amount: 500 } });
});

const restrictedStates = { image: 0 as const, restricted_states: ['AS'] };
test.each([
  ['skips the check', 'KA', 'Leagues', null],
  [
    'from a restricted state reads why paid play is forbidden',
    'AS',
    'KycAadhaar',
    /You can still play free leagues/,
  ],
])('a verified user %s', async (_what, state, place, reason) => {
  await openScreen('KycAadhaar', {
    params: { fromScreen: 'Leagues' },
    user: { aadhar_status: 'Verified', state },
    store: { userReducer: { userProfileLoaded: true, restrictedStates } },
    actions: {},
  });
  expect(currentRoute().name).toBe(place);
  expect(screen.queryByText('Before we play')).toBeNull();
  if (reason) screen.getByText(reason);
});

test('a permanent refusal shows its reason and a link to the support', async () => {
  const aadhar_comments = JSON.stringify({ isOlderThan18: false });
  await openScreen('KycAadhaar', {
    user: { aadhar_status: 'Hold', aadhar_comments },
    store: { userReducer: { userProfileLoaded: true } },
    actions: {},
  });
  screen.getByText(/below 18 years/);
  expect(screen.queryByText('Continue with Digilocker')).toBeNull();
  await press('CONTACT US');
  expect(currentRoute()).toMatchObject({ name: 'StaticWebView', params: { title: 'Contact Us' } });
});

test('the back button closes the page first, and then the screen', async () => {
  const getProfile = await openPage({});
  await act(async () => backButton.press());
  expect(screen.queryByTestId('web-view')).toBeNull();
  expect(showErrorMessage).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('KycAadhaar');
  await act(async () => backButton.press());
  expect(getProfile).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).not.toBe('KycAadhaar');
});

test('a page opened by another user is not shown', async () => {
  await openPage({}, 8);
  expect(screen.queryByTestId('web-view')).toBeNull();
});

test('a readable card verifies the user and closes the screen', async () => {
  readAadhaar.mockResolvedValue({
    ok: true,
    failed: false,
    status: 200,
    data: { aadhar_number: '500000000001' },
  });
  await openPhoto();
  await press('Verify (~1 min)');
  expect(readAadhaar).toHaveBeenCalledWith('Y3V0');
  expect(updateUserDataAction).toHaveBeenCalledWith({
    aadhar_status: 'Verified',
    aadhar_number: '500000000001',
  });
  expect(currentRoute().name).toBe('KycAadharCamera');
  await wait(3000);
  expect(currentRoute().name).not.toBe('KycAadharCamera');
});

test.each([
  [
    'a missing photo',
    refusal(400, { message: 'aadhaar image is required' }),
    /not clear/,
    'Retake Image',
  ],
  [
    'an unclear photo',
    refusal(500, { message: 'Unable to process your request, please try again later' }),
    /not clear/,
    'Retake Image',
  ],
  ['a server error', refusal(500), /Server Down/, 'Go Back'],
])('%s shows a message and the next step', async (_name, response, title, way) => {
  readAadhaar.mockResolvedValue(response);
  await openPhoto();
  await press('Verify (~1 min)');
  expect(screen.getByText(title)).toBeTruthy();
  await press(way);
  expect(!!screen.queryByTestId('camera')).toBe(way === 'Retake Image');
});

test.each([
  ['an invalid card closes the screen', refusal(400, { message: 'Expired' }), 'Expired', false],
  ['a lost connection keeps the photo', refusal(undefined), /connection/, true],
  ['an unexplained failure keeps the photo', refusal(502), /connection/, true],
])('%s', async (_name, response, description, stays) => {
  readAadhaar.mockResolvedValue(response);
  await openPhoto();
  await press('Verify (~1 min)');
  expect(showErrorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ description: expect.stringMatching(description) }),
  );
  expect(currentRoute().name === 'KycAadharCamera').toBe(stays);
});

test('a resent code is verified with its own reference', async () => {
  sendAadhaarCode.mockResolvedValue({
    ok: true,
    failed: false,
    status: 200,
    data: { ref_id: 'second' },
  });
  const response = refusal(400, { state_restriction: true, age_restriction: true });
  verifyAadhaarCode.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return response;
  });
  await openScreen('KycAadhaarOtp', {
    params: { ref_id: 'first', aadhaarNumber: '400000000001' },
    actions: {},
  });
  expect(screen.getByText('00:45')).toBeTruthy();
  await wait(36 * 1400);
  expect(screen.getByText('00:09')).toBeTruthy();
  await wait(10 * 1400);
  await press('Resend OTP');
  fireEvent.changeText(screen.getByLabelText('Enter OTP'), '482193');
  await press('VERIFY OTP');
  await wait(4100);
  expect(screen.getByText(/^Hold tight!/)).toBeTruthy();
  await wait(1000);
  expect(verifyAadhaarCode).toHaveBeenCalledWith('482193', 'second');
  await press(/Play Free League/);
  expect(app.exit).toHaveBeenCalled();
});

test('the camera is off while another screen covers it, and then works again', async () => {
  await openScreen('KycAadharCamera', { actions: {} });
  // Android never finishes a photo of a camera that is turned off.
  camera.capture.mockReturnValueOnce(new Promise(() => {}));
  await press('Take photo');
  act(() => NavigationService.navigate('ContactUs'));
  expect(screen.queryByTestId('camera')).toBeNull();
  act(() => NavigationService.goBack());
  screen.getByTestId('camera');
  expect(screen.getByLabelText('Take photo')).toBeEnabled();
});
