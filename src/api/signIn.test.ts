import { testUserNumber } from '../../sandbox/users/people';
import {
  callbackMock,
  navigation,
  setUpSignedInUser,
  testActionCreators,
  type Effect,
} from '../../test/actionCreators';
import { speedUpTimers } from '../../test/fastTimers';
import { attribution } from '../../test/platform/attribution';
import { secrets } from '../../test/platform/secrets';
import { storage } from '../../test/platform/storage';
import { requestsDuring } from '../../test/sandbox';
import { waitUntil } from '../../test/waitUntil';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import { endSession } from './http/client';
import * as signIn from './signIn';

const { sandbox, me } = setUpSignedInUser();
speedUpTimers();
const newNumber = '9876543210';
const withNumber = (mobile_number: string) => ({
  mobile_number,
  disable_otp: true,
  deviceId: 'phone-1',
});
const issueCode = (number: string) => sandbox.world.codes.issue(number);

const TRY_AGAIN = 'Unable to process your request, please try again';
const slideUp = { transition: 'bottomTransition' };
const toMatches = [['MatchesList', { fromLoginSignup: true }]];
const showsFailure = (title: string, description: string): Effect => ({
  failure: [title, description],
});

testActionCreators<typeof signIn>(sandbox, {
  checkMobileExistence: [
    () =>
      signIn.checkMobileExistence(
        withNumber(testUserNumber),
        navigation,
        callbackMock,
        callbackMock,
      ),
    {
      callbackCalls: [[expect.objectContaining({ team_name: 'AshaXI' })], [true]],
      state: { 'userReducer.userData.is_password_availabe': true },
    },
    { callbackCalls: [[{}]], failure: ['Unable to send otp', TRY_AGAIN] },
  ],
  sendOTP: [
    () => signIn.sendOTP(newNumber, 'Otp', navigation, 'Otp'),
    {
      success: ['OTP sent', `We have sent a code to ${newNumber}.`],
      navigateCalls: [['Otp', { from: 'Otp', ...slideUp }]],
    },
    {
      failure: [
        "SMS server issue: We're on it!",
        'SMS service temporarily down. Please try again after some time.',
      ],
      navigateCalls: [['Otp', { from: 'Otp', ...slideUp }]],
      dispatched: [{ type: t.OTP_SENT, isOtpSent: false }],
    },
  ],
  verifyMobile: [
    () =>
      signIn.verifyMobile(
        sandbox.world.codes.last(newNumber)!,
        newNumber,
        navigation.navigate,
        'verify_mobile',
        callbackMock,
      ),
    {
      navigateCalls: [['TeamName', slideUp]],
      state: { 'userReducer.userData.phone_verified': true },
    },
    {
      ...showsFailure('OTP Verification Failed', 'Unable to verify OTP, please try again'),
      callbackCalls: [[]],
    },
  ],
  verifyState: [
    () => signIn.verifyState('KA', newNumber, navigation.navigate),
    { navigateCalls: [['TeamName', slideUp]], dispatched: [{ type: t.VERIFY_STATE }] },
    showsFailure('OTP Verification Failed', 'Unable to verify OTP, please try again'),
  ],
  checkTeamName: [
    () => signIn.checkTeamName('AshaXI', callbackMock),
    {
      callbackCalls: [[expect.objectContaining({ message: 'Team Name Not Available' }), false]],
      dispatched: [],
    },
    { callbackCalls: [[undefined, false]] },
  ],
  newReferralCode: [
    () => {
      sandbox.world.users.withNumber(newNumber)!.referredBy = null;
      return signIn.newReferralCode({ referral_code: 'AshaXI' }, navigation, callbackMock);
    },
    {
      callbackCalls: [[expect.objectContaining({ status: 200 })]],
      navigateCalls: toMatches,
      dispatched: [{ type: t.V2_ADD_REFERRAL_CODE }],
    },
    {
      callbackCalls: [[expect.objectContaining({ status: 500 })]],
      failure: ['Referral Code Failed', 'Unable to add referral code. Please try again.'],
    },
  ],
  validateOtp: [
    () =>
      signIn.validateOtp(
        { otp: issueCode(testUserNumber), mobile_number: testUserNumber },
        callbackMock,
      ),
    { callbackCalls: [[{ phone_verified: true }]], dispatched: [{ type: t.VALIDATE_OTP }] },
    showsFailure(
      'Unable to process your request',
      'Unable to process your request. Please try again later.',
    ),
  ],
  loginWithPassword: [
    () => signIn.loginWithPassword(testUserNumber, 'zorvani1', navigation),
    { navigateCalls: toMatches, state: { 'commonReducer.theme': 'dark' } },
    showsFailure('Unable to login', TRY_AGAIN),
  ],
  truecallerSignUp: [
    () => {
      const [payload = '', signature = ''] = sandbox.world.tokenSigner
        .sign({ phoneNumber: testUserNumber })
        .split('.');
      const proof = { signatureAlgorithm: 'SHA512', payload, signature };
      return signIn.truecallerSignUp(proof, navigation, callbackMock);
    },
    { navigateCalls: toMatches, state: { 'userReducer.userData.team_name': 'AshaXI' } },
    showsFailure('Truecaller Verification Failed', 'Unable to verify profile, please try again'),
  ],
});

test('a login by OTP applies the theme of the user, and stores no tokens unprotected', async () => {
  me().details.theme = 'Light';
  storage.values.set('fcmToken', 'push-token');
  attribution.logRegistration.mockClear();
  const modeAndCallback = ['login_with_otp', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile(
      issueCode(testUserNumber),
      testUserNumber,
      navigation.navigate,
      ...modeAndCallback,
    ),
  );
  expect(store.getState().commonReducer).toMatchObject({
    theme: 'light',
    userSelectedTheme: 'light',
  });
  expect(Object.fromEntries(storage.values)).toMatchObject({
    theme: 'light',
    selected_theme: 'light',
    mobile_number: testUserNumber,
  });
  expect(attribution.logRegistration).toHaveBeenCalledWith(
    expect.objectContaining({ alias: 'login_with_otp' }),
  );
  for (const token of secrets.values.values()) {
    expect(JSON.stringify([...storage.values])).not.toContain(token);
  }
});

test('a sign-in keeps no data of another number that was tried before', async () => {
  const inMaharashtra = withNumber('9000000002');
  await store.dispatch(
    signIn.checkMobileExistence(inMaharashtra, navigation, callbackMock, callbackMock),
  );
  expect(storage.values.get('userData')).toContain('"state":"MH"');
  const modeAndCallback = ['verify_mobile', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile(issueCode(newNumber), newNumber, navigation.navigate, ...modeAndCallback),
  );
  expect(storage.values.get('userData')).toContain(newNumber);
  expect(storage.values.get('userData')).not.toContain('"state":"MH"');
});

test('entering another number ends the session of an unfinished sign-up', async () => {
  const modeAndCallback = ['verify_mobile', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile(issueCode(newNumber), newNumber, navigation.navigate, ...modeAndCallback),
  );
  expect(secrets.values.size).toBeGreaterThan(0);
  const another = withNumber('9876543211');
  await store.dispatch(
    signIn.checkMobileExistence(another, navigation, callbackMock, callbackMock),
  );
  expect(secrets.values.size).toBe(0);
  expect(storage.values.get('userData')).toBeUndefined();
  expect(store.getState().userReducer.userData).not.toHaveProperty('user_id');
});

test('a tapped message stays stored if the user enters a number twice', async () => {
  storage.values.set('notifee_backgroundSet', '{}');
  for (const number of [withNumber(testUserNumber), withNumber(testUserNumber)]) {
    await store.dispatch(
      signIn.checkMobileExistence(number, navigation, callbackMock, callbackMock),
    );
    expect(storage.values.has('notifee_backgroundSet')).toBe(true);
  }
});

test('submitting an OTP twice shows no error after the first has signed in', async () => {
  const path = '/user/auth/verify-otp';
  sandbox.interference.add({ path });
  sandbox.interference.add({ path, delay: 100 });
  const code = issueCode(testUserNumber);
  callbackMock.mockClear();
  const verify = () =>
    store.dispatch(
      signIn.verifyMobile(
        code,
        testUserNumber,
        navigation.navigate,
        'login_with_otp',
        callbackMock,
      ),
    );
  await Promise.all([verify(), verify()]);
  expect(callbackMock).not.toHaveBeenCalled();
});

test.each([
  [{ profile_created: true }, 'MatchesList'],
  [{ state: null, team_name: 'A', profile_photo_small: 'a.png' }, 'TeamName'],
  [{ state: 'KA', team_name: null }, 'TeamName'],
  [{ state: 'KA', team_name: 'A', profile_photo_small: null }, 'UploadProfile'],
  [{ state: 'KA', team_name: 'A', profile_photo_small: 'a.png' }, 'TeamName'],
  [{ state: 'KA', team_name: 'A', profile_photo_small: '' }, 'MatchesList'],
])('after the OTP, a user with %j continues with %s', async (user, route) => {
  navigation.navigate.mockClear();
  const body = { ...user, ...sandbox.world.sessions.open(me().id) };
  sandbox.interference.add({ path: '/user/auth/verify-otp', status: 200, body });
  const modeAndCallback = ['verify_mobile', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile('1', testUserNumber, navigation.navigate, ...modeAndCallback),
  );
  expect(navigation.navigate).toHaveBeenCalledWith(route, expect.anything());
  expect(storage.values.get('selected_theme')).toBe('dark');
});

test.each([
  [{ is_deactivated: true }, 'Account Deactivated'],
  [{ is_user_blocked: true }, undefined],
  [{ restricted: true }, undefined],
  [{ message: 'break', signup_service_stopped: true }, undefined],
])('a number that is refused with %j gets no OTP, and the toast is %s', async (body, title) => {
  for (const status of [403, 200]) {
    store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false });
    callbackMock.mockClear();
    sandbox.interference.add({ path: '/user/auth/check_mobile_exists', status, body });
    const number = withNumber(testUserNumber);
    const requests = await requestsDuring(sandbox, () =>
      store.dispatch(signIn.checkMobileExistence(number, navigation, callbackMock, callbackMock)),
    );
    expect(callbackMock.mock.calls).toEqual([[body]]);
    const { showErrorMessage, errorMessage } = store.getState().commonReducer;
    expect([showErrorMessage, errorMessage.title]).toEqual([title !== undefined, title ?? '']);
    expect(requests).not.toContain('/user/auth/send-otp-new');
  }
});

test.each([undefined, '90XXXXXX01'])(
  'a known user signs in with the typed number if the server returns %s',
  async (mobile_number) => {
    const body = { user_id: me().id, phone_verified: true, profile_created: true, mobile_number };
    sandbox.interference.add({ path: '/user/auth/check_mobile_exists', status: 200, body });
    await store.dispatch(
      signIn.checkMobileExistence(
        withNumber(testUserNumber),
        navigation,
        callbackMock,
        callbackMock,
      ),
    );
    expect(store.getState().userReducer.userData.mobile_number).toBe(testUserNumber);
    expect(storage.values.get('userData')).toContain(testUserNumber);
  },
);

test('a known user can sign in while sign-ups are stopped', async () => {
  callbackMock.mockClear();
  const user = { user_id: me().id, phone_verified: true, profile_created: true };
  const body = { ...user, is_password_availabe: true, signup_service_stopped: true };
  sandbox.interference.add({ path: '/user/auth/check_mobile_exists', status: 200, body });
  await store.dispatch(
    signIn.checkMobileExistence(withNumber(testUserNumber), navigation, callbackMock, callbackMock),
  );
  expect(callbackMock.mock.calls).toEqual([[body], [true]]);
});

test('an OTP that the server refuses to send is reported with its reason', async () => {
  const refusal = { message: 'Too many OTPs. Try again in an hour.' };
  const refuseNextOtp = () =>
    sandbox.interference.add({ path: '/user/auth/send-otp-new', status: 429, body: refusal });
  const isOtpSent = () => store.getState().userReducer.isOtpSent;
  const resend = () =>
    store.dispatch(signIn.sendOTP(testUserNumber, undefined, undefined, 'resend'));

  refuseNextOtp();
  await store.dispatch(signIn.sendOTP(testUserNumber));
  expect(store.getState().commonReducer.errorMessage.description).toBe(refusal.message);
  expect(isOtpSent()).toBe(false);
  await resend();
  expect(isOtpSent()).toBe(true);

  // The first OTP still works.
  refuseNextOtp();
  await resend();
  expect(store.getState().commonReducer.errorMessage.description).toBe(refusal.message);
  expect(isOtpSent()).toBe(true);
});

test('a response without tokens is a failed sign-in', async () => {
  const body = { message: 'Wrong OTP' };
  sandbox.interference.add({ path: '/user/auth/verify-otp', status: 200, body });
  navigation.navigate.mockClear();
  callbackMock.mockClear();
  const modeAndCallback = ['login_with_otp', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile('1111', testUserNumber, navigation.navigate, ...modeAndCallback),
  );
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(callbackMock).toHaveBeenCalledTimes(1);
  expect(store.getState().commonReducer.errorMessage.description).toBe('Wrong OTP');
});

test("a friend's code is accepted if the response got lost", async () => {
  await store.dispatch(signIn.loginWithPassword(testUserNumber, me().password!, navigation));
  me().referredBy = null;
  const friend = sandbox.world.users.withNumber('9100000000')!;
  navigation.navigate.mockClear();
  sandbox.interference.add({ path: '/user/auth/add-referral-code', lost: true });
  const body = { referral_code: friend.teamName };
  const sendCode = () => store.dispatch(signIn.newReferralCode(body, navigation, callbackMock));
  await sendCode();
  expect(navigation.navigate.mock.calls).toEqual(toMatches);

  // Sending the same code again succeeds, too. Another code is refused.
  await sendCode();
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  body.referral_code = sandbox.world.users.withNumber('9100000001')!.teamName;
  await sendCode();
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  expect(store.getState().commonReducer.errorMessage.description).toMatch(/used a code already/);
  body.referral_code = 'NobodyAtAll';
  await sendCode();
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Incorrect Referral code',
    description: 'Check your referral code again from your friend.',
  });
});

test('an OTP is submitted again if there is no response', async () => {
  navigation.navigate.mockClear();
  const path = '/user/auth/verify-otp';
  sandbox.interference.add({ path, delay: 1500 });
  const verify = (code: string) =>
    store.dispatch(
      signIn.verifyMobile(
        code,
        testUserNumber,
        navigation.navigate,
        'login_with_otp',
        callbackMock,
      ),
    );
  const requests = await requestsDuring(sandbox, () => verify(issueCode(testUserNumber)));
  expect(navigation.navigate.mock.calls).toEqual(toMatches);
  expect(requests.filter((url) => url === path)).toHaveLength(2);

  // A slow server still gets to refuse a wrong code.
  const code = issueCode(testUserNumber);
  sandbox.interference.add({ path, delay: 800, times: 2 });
  await verify(`${code}0`);
  expect(store.getState().commonReducer.errorMessage.description).toMatch(/This code is wrong/);
  expect(sandbox.world.codes.last(testUserNumber)).toBe(code);
});

test('an OTP is not submitted again after the user has requested another', async () => {
  const path = '/user/auth/verify-otp';
  sandbox.interference.add({ path, delay: 800 });
  const modeAndCallback = ['login_with_otp', callbackMock] as const;
  const requests = await requestsDuring(sandbox, () => {
    const verification = store.dispatch(
      signIn.verifyMobile('1111', testUserNumber, navigation.navigate, ...modeAndCallback),
    );
    setTimeout(endSession, 2000);
    return verification;
  });
  expect(requests.filter((url) => url === path)).toHaveLength(1);
});

test('another OTP is sent if the response to the first one got lost', async () => {
  const code = issueCode(testUserNumber);
  sandbox.interference.add({ path: '/user/auth/verify-otp', lost: true });
  const modeAndCallback = ['login_with_otp', callbackMock] as const;
  await store.dispatch(
    signIn.verifyMobile(code, testUserNumber, navigation.navigate, ...modeAndCallback),
  );
  await waitUntil(() => store.getState().commonReducer.errorMessage.title === 'OTP sent');
  expect(sandbox.world.codes.last(testUserNumber)).not.toBe(code);
});

test("checking a friend's code takes a single request", async () => {
  store.dispatch({ type: t.CREATE_PROFILE, userData: { team_name: me().teamName! } });
  const friend = sandbox.world.users.withNumber('9100000000')!;
  const requests = await requestsDuring(sandbox, () =>
    store.dispatch(signIn.checkTeamName(friend.teamName!, callbackMock)),
  );
  expect(requests).toHaveLength(1);
});
