import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  GET_PROFILE,
  LOGIN_WITH_PASSWORD,
  MOBILE_EXISTENCE,
  SEND_OTP,
  TRUECALLER_SIGNIN,
  V2_ADD_REFERRAL_CODE,
  V2_CHECK_TEAM_NAME,
  VALIDATE_OTP,
  VERIFY_MOBILE,
  VERIFY_STATE,
} from '../core/endpoints';
import type { UserData } from '../core/records/user';
import { appStorage, storeData } from '../core/storage/storage';
import { storeUser } from '../core/storage/storeUser';
import type { Dispatch, Thunk } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { attribution } from '../platform/attribution';
import type { CallerIdProof } from '../platform/callerId/types';
import type { Navigation } from '../shell/NavigationService';
import { endSession } from './http/client';
import {
  getRequired,
  post,
  requestConfigs,
  thunk,
  type ApiResponse,
  type RequestOptions,
  type ServerTexts,
} from './http/request';
import { retryWhenSilent } from './http/retry';
import { toResponse, isLost, isRefusal, retryOnce, recover } from './payments/lostResponses';
import { getProfile } from './profile';
import { getRestrictedStates } from './restrictedStates';
import {
  type NumberRefusal,
  postSignIn,
  shortTimeout,
  type SignInResponse,
} from './session/postSignIn';
import { leaveSignUp } from './session/session';
import {
  applyTheme,
  currentTimestamp,
  logRegistration,
  mergeWithStoredUser,
  nativeVersion,
  readStoredUser,
  registerPushToken,
  selectedTheme,
  withoutTokens,
  writeSession,
} from './session/sessionStart';
import { failureToast, successToast, TRY_AGAIN, UNABLE_TO_PROCESS } from './toast';

type Navigator = Pick<Navigation, 'navigate'>;
type Navigate = Navigation['navigate'];

/** These requests may arrive twice. The first response counts. */
const retryOptions = { retry: true } satisfies RequestOptions;

const SLIDE_UP = { transition: 'bottomTransition' } as const;
const AFTER_SIGN_IN = { fromLoginSignup: true };

/**
 * Returns the fields that identify the user, and these. Missing ones become undefined, which clears
 * them in the stored user.
 */
function pickUser(user: UserData, ...others: (keyof UserData)[]): UserData {
  const fields = ['phone_verified', 'user_id', 'team_name', 'profile_created', ...others] as const;
  return { ...Object.fromEntries(fields.map((field) => [field, user[field]])), id: user.user_id };
}

/** Ends the last session, so that its responses and data do not get mixed up with the new user. */
async function endLastSession(dispatch: Dispatch): Promise<void> {
  const [accessToken, user] = await Promise.all([appStorage.get('accesstoken'), readStoredUser()]);
  if (!accessToken && !user.mobile_number) return endSession();
  await dispatch(leaveSignUp());
  void dispatch(getRestrictedStates());
}

export const checkMobileExistence = (
  body: { mobile_number: string; disable_otp: boolean; deviceId: string },
  navigator: Navigator,
  onResponse: (data?: UserData & NumberRefusal) => void,
  onKnownUser: (hasPassword?: boolean) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    await endLastSession(dispatch);
    const response = await post<UserData & ServerTexts, NumberRefusal>(
      MOBILE_EXISTENCE,
      { ...body, ps: true },
      retryOptions,
    );
    onResponse(response.data);
    // Some servers refuse with status 200.
    const data: UserData & NumberRefusal = response.data ?? {};
    const { message, user_id, phone_verified, profile_created } = data;
    const hasAccount = response.ok && user_id && phone_verified && profile_created;
    // While sign-ups are stopped, users with an account can still sign in and withdraw.
    const areSignUpsStopped = message === 'break' || (response.ok && data.signup_service_stopped);
    if (data.is_user_blocked || data.restricted || (areSignUpsStopped && !hasAccount)) return;
    if (!response.ok || data.is_deactivated) {
      const title = data.is_deactivated ? 'Account Deactivated' : 'Unable to send otp';
      dispatch(failureToast(title, asString(message) || TRY_AGAIN));
      return;
    }

    // The response may lack the number, or mask it.
    const user = { ...withoutTokens(response.data), mobile_number: body.mobile_number };
    if (hasAccount) {
      const userData = await mergeWithStoredUser(
        pickUser(user, 'profile_photo_small', 'mobile_number', 'is_password_availabe'),
      );
      void storeUser(user);
      dispatch({ type: t.LOGIN, userData });
      onKnownUser(user.is_password_availabe);
      return;
    }

    callAllEvents('new_user', false, { mobileNumber: body.mobile_number });
    void dispatch(sendOTP(body.mobile_number, 'Otp', navigator, 'Otp'));
    dispatch({ type: t.SHOW_VERIFY_OTP });
    dispatch({ type: t.LOGIN, userData: { mobile_number: body.mobile_number } });
  });

export const sendOTP = (
  mobileNumber: string,
  route?: 'Otp' | 'LoginWithOtp',
  navigator?: Navigator,
  from?: string,
  hasPassword?: boolean,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(SEND_OTP, { mobile_number: mobileNumber, ps: true });
    // After a failed resend, the previous OTP may still work.
    if (response.ok || from !== 'resend') dispatch({ type: t.OTP_SENT, isOtpSent: response.ok });
    if (response.ok) {
      if (route) navigator?.navigate(route, { from, ...SLIDE_UP });
      dispatch(
        successToast('OTP Send successfully', 'Please check your mobile for OTP', response.data),
      );
      return;
    }
    if (!response.failed) {
      dispatch(failureToast('Unable to send otp', TRY_AGAIN, response.data));
      return;
    }
    if (hasPassword) {
      navigator?.navigate('LoginWithPassword', SLIDE_UP);
      return;
    }
    // The OTP may still arrive, or the user can request another one there.
    if (route) {
      navigator?.navigate(route === 'Otp' ? 'Otp' : 'LoginWithOtp', { from, ...SLIDE_UP });
    }
    const reason = isRefusal(response) && asString(response.data?.message);
    dispatch(
      reason
        ? failureToast('Unable to send otp', reason, response.data)
        : failureToast(
            "SMS server issue: We're on it!",
            'SMS service temporarily down. Please try again after some time.',
          ),
    );
  });

type SignUpStep = 'TeamName' | 'UploadProfile' | 'MatchesList';

function getNextStep(user: UserData): SignUpStep {
  if (user.team_name === null || user.team_name === undefined) return 'TeamName';
  const photo = user.profile_photo_small;
  if (photo === null || photo === undefined) return 'UploadProfile';
  return photo ? 'TeamName' : 'MatchesList';
}

async function openHome(
  dispatch: Dispatch,
  response: SignInResponse,
  navigate: Navigate,
): Promise<void> {
  await registerPushToken(dispatch, response.accesstoken);
  navigate('MatchesList', AFTER_SIGN_IN);
}

function continueSignUp(step: SignUpStep, navigate: Navigate): void {
  navigate(step, step === 'MatchesList' ? { ...AFTER_SIGN_IN, ...SLIDE_UP } : SLIDE_UP);
}

type OtpMode = 'verify_mobile' | 'login_with_otp';

const logOtpEvent = (event: string, mode: OtpMode, mobileNumber: string, teamName?: string) =>
  callAllEvents(event, false, { name: mode, teamName, mobileNumber, time: currentTimestamp() });

/** Submits the entered OTP, a second time if the first attempt gets no response. */
async function postOtp(otp: string, mobileNumber: string) {
  const body = { otp, mobile_number: mobileNumber, ps: true };
  let attempts = 0;
  const send = async () => {
    const attempt = ++attempts;
    return { ...(await postSignIn(VERIFY_MOBILE, body)), attempt };
  };
  const response = await retryWhenSilent(send(), send);
  return attempts === 1 ? retryOnce(response, send) : response;
}

export const verifyMobile = (
  otp: string,
  mobileNumber: string,
  navigate: Navigate,
  mode: OtpMode,
  onFail: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const showFailure = (data?: ServerTexts) => {
      onFail();
      const text = 'Unable to verify OTP, please try again';
      dispatch(failureToast('OTP Verification Failed', text, data));
    };
    const response = await postOtp(otp, mobileNumber);
    if (response.ok) {
      try {
        await signInWithOtp(dispatch, response.data, mobileNumber, navigate, mode);
      } catch (fault) {
        showFailure();
        throw fault;
      }
    } else if (response.attempt === 2 && isRefusal(response)) {
      // The first attempt got no response, but has used up the OTP.
      onFail();
      void dispatch(sendOTP(mobileNumber));
    } else {
      showFailure(response.data);
      if (mode === 'verify_mobile')
        logOtpEvent('otp_fail', mode, mobileNumber, response.data?.team_name);
    }
  });

async function signInWithOtp(
  dispatch: Dispatch,
  user: SignInResponse,
  mobileNumber: string,
  navigate: Navigate,
  mode: OtpMode,
): Promise<void> {
  // The OTP may have been submitted twice. Ending the session drops the refusal of the second
  // attempt.
  endSession();
  const isLogin = mode === 'login_with_otp';
  if (isLogin) {
    logRegistration('login_with_otp', {
      MobileNumber: mobileNumber,
      Time: currentTimestamp(),
      AppVersion: nativeVersion,
    });
  }
  const event = isLogin ? 'login_with_otp_success' : 'otp_success';
  logOtpEvent(event, mode, mobileNumber, user.team_name);
  if (isLogin) applyTheme(dispatch, user);

  const userData = await mergeWithStoredUser({
    ...pickUser(user, 'profile_photo_small', 'level'),
    mobile_number: mobileNumber,
  });
  void storeData('mobile_number', mobileNumber);
  void storeData('selected_theme', isLogin ? selectedTheme(user) : 'dark');
  await writeSession(userData, user);

  if (user.profile_created) void dispatch(getProfile());
  dispatch({ type: t.VERIFY_MOBILE, userData });
  if (user.profile_created) return openHome(dispatch, user, navigate);
  const hasState = user.state !== null && user.state !== undefined;
  continueSignUp(hasState ? getNextStep(user) : 'TeamName', navigate);
}

export const validateOtp = (
  body: { otp: string; mobile_number: string },
  onValid: (response: { phone_verified?: boolean }) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<{ phone_verified?: boolean }>(
      VALIDATE_OTP,
      { ...body, ps: true },
      { ...retryOptions, config: requestConfigs.contentTypeOnly },
    );
    if (response.ok) {
      onValid(response.data);
      dispatch({ type: t.VALIDATE_OTP, data: response.data });
    }
    if (response.failed) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
  });

export const loginWithPassword = (
  mobileNumber: string,
  password: string,
  navigator: Navigator,
  onBlocked?: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const getEventData = () => ({ MobileNumber: mobileNumber, Time: currentTimestamp() });
    const response = await postSignIn(
      LOGIN_WITH_PASSWORD,
      { mobile_number: mobileNumber, password },
      retryOptions,
    );
    if (!response.ok) {
      callAllEvents('login_with_pass_fail', false, getEventData());
      if (response.failed && response.data?.is_user_blocked) {
        dispatch({ type: t.TOGGLE_MESSAGE_MODAL, isVisible: true });
        onBlocked?.();
      } else {
        dispatch(failureToast('Unable to login', TRY_AGAIN, response.data));
      }
      return;
    }

    endSession();
    const user = response.data;
    logRegistration('login', { ...getEventData(), AppVersion: nativeVersion });
    callAllEvents('login_with_pass_success', false, getEventData());
    attribution.setIdentity(mobileNumber);
    await registerPushToken(dispatch, user.accesstoken);
    applyTheme(dispatch, user);
    const userData = await mergeWithStoredUser({
      ...pickUser(user, 'level'),
      ...(mobileNumber && { mobile_number: mobileNumber }),
    });
    void storeData('selected_theme', selectedTheme(user));
    await writeSession(userData, user);
    navigator.navigate('MatchesList', AFTER_SIGN_IN);
  });

export const truecallerSignUp = (
  proof: CallerIdProof,
  navigator: Navigator,
  onBreak: (data: NumberRefusal) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await postSignIn(TRUECALLER_SIGNIN, proof, {
      ...shortTimeout,
      config: requestConfigs.contentTypeOnly,
    });
    if (response.failed) {
      if (response.data?.message === 'break') onBreak(response.data);
      else if (response.data) {
        const text = 'Unable to verify profile, please try again';
        dispatch(failureToast('Truecaller Verification Failed', text, response.data));
      }
      return;
    }
    if (!response.ok) return;

    endSession();
    const user = response.data;
    const userData = await mergeWithStoredUser(
      pickUser(user, 'profile_photo_small', 'mobile_number'),
    );
    dispatch({ type: t.TRUECALLER_LOGIN, userData });
    await writeSession(userData, user);
    if (user.profile_created) {
      void dispatch(getProfile());
      if (user.mobile_number) attribution.setIdentity(user.mobile_number);
      logRegistration('login', { mobile: user.mobile_number, user_id: user.id });
      await openHome(dispatch, user, navigator.navigate);
    } else {
      const onlyPhotoMissing = user.team_name && !user.profile_photo_small;
      navigator.navigate(onlyPhotoMissing ? 'UploadProfile' : 'TeamName');
    }
  });

/** Contains no suggestions if the team name is available. */
export interface TeamNameCheck extends ServerTexts {
  suggestions?: string[];
}

/**
 * Passes undefined if the request failed: the name may be available. The screen also uses this to
 * check the code of a friend, which is their team name.
 */
export const checkTeamName = (
  teamName: string,
  onResult: (check: TeamNameCheck | undefined, failed: false) => void,
): Thunk<Promise<void>> =>
  thunk(async (_dispatch, getState) => {
    const response = await post<TeamNameCheck, TeamNameCheck>(
      V2_CHECK_TEAM_NAME,
      { team_name: teamName },
      retryOptions,
    );
    const isTaken = !!response.data?.suggestions?.length;
    // The user's own team name counts as taken once it is saved. The response that confirmed it may
    // have got lost.
    let { team_name: ownTeamName } = getState().userReducer.userData;
    if (isTaken && !ownTeamName) {
      const profile = await getRequired<UserData>(GET_PROFILE);
      if (profile.ok) ownTeamName = profile.data.team_name;
    }
    const check = isTaken && ownTeamName === teamName ? {} : response.data;
    onResult(isLost(response) ? undefined : check, false);
  });

export const verifyState = (
  state: string,
  mobileNumber: string,
  navigate: Navigate,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<SignInResponse>(VERIFY_STATE, { state }, retryOptions);
    if (!response.ok) {
      const text = 'Unable to verify OTP, please try again';
      dispatch(failureToast('OTP Verification Failed', text, response.data));
      return;
    }
    const user = response.data;
    const userData = await mergeWithStoredUser({
      ...pickUser(user, 'profile_photo_small', 'state', 'level'),
      mobile_number: mobileNumber,
    });
    if (user.profile_created) void dispatch(getProfile());
    dispatch({ type: t.VERIFY_STATE, userData });
    if (user.profile_created) await openHome(dispatch, user, navigate);
    else continueSignUp(getNextStep(user), navigate);
  });

export const newReferralCode = (
  body: { referral_code: string },
  navigator: Navigator,
  onDone: (response: ApiResponse<unknown>) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const findReferral = async () => {
      const profile = await getRequired<UserData>(GET_PROFILE);
      if (!profile.ok) return undefined;
      const { referred_by: referrer = '' } = profile.data;
      return referrer.toLowerCase() === body.referral_code.toLowerCase() ? {} : null;
    };
    const request = post<object>(V2_ADD_REFERRAL_CODE, body, shortTimeout);
    // Users can name only one friend. If the response got lost, the profile shows whether this code
    // was accepted, also if the user sends it again and is refused.
    const result = (await request).failed
      ? await recover(request, findReferral, {})
      : await request;
    const existing = isRefusal(result) && result.status !== 404 && (await findReferral());
    const response = existing ? toResponse(existing) : result;
    onDone(response);
    if (response.ok) {
      navigator.navigate('MatchesList', AFTER_SIGN_IN);
      dispatch({ type: t.V2_ADD_REFERRAL_CODE, data: response.data });
    }
    if (!response.failed) return;
    dispatch(
      response.status === 404
        ? failureToast(
            'Incorrect Referral code',
            'Check your referral code again from your friend.',
          )
        : failureToast(
            'Referral Code Failed',
            asString(response.data?.message) || 'Unable to add referral code. Please try again.',
          ),
    );
  });
