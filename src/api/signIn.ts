import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  ADD_PASSWORD,
  CHANGE_PASSWORD,
  GET_PROFILE,
  LOGIN_WITH_PASSWORD,
  MOBILE_EXISTENCE,
  RESET_PASSWORD,
  SEND_OTP,
  TRUECALLER_SIGNIN,
  V2_ADD_REFERRAL_CODE,
  V2_CHECK_TEAM_NAME,
  VALIDATE_OTP,
  VERIFY_MOBILE,
  VERIFY_STATE,
} from '../core/endpoints';
import { inTime } from '../core/inTime';
import type { UserData } from '../core/records/user';
import { appStorage, storeData } from '../core/storage';
import type { Dispatch, Task } from '../core/store';
import { storeUser } from '../core/storeUser';
import { textOf } from '../core/textChecks';
import { attribution } from '../platform/attribution';
import type { CallerIdProof } from '../platform/callerId/types';
import type { Navigation } from '../shell/NavigationService';
import { endSession } from './http/client';
import { firstResponse, RETRY_AFTER } from './http/retry';
import {
  getRecord,
  post,
  postRecord,
  shapes,
  task,
  type Answer,
  type RequestOptions,
  type ServerTexts,
} from './http/request';
import { found, isLost, isRefusal, retryOnce, recover } from './lostResponses';
import { getRestrictedStates } from './restrictedStates';
import { getProfile } from './profile';
import { leaveSignUp } from './session';
import {
  applyTheme,
  logRegistration,
  mergedUser,
  nativeVersion,
  now,
  registerPushToken,
  selectedTheme,
  storedUser,
  withoutTokens,
  writeSession,
  type Tokens,
} from './sessionStart';
import { failureToast, successToast, TRY_AGAIN, UNABLE } from './toast';

type Navigator = Pick<Navigation, 'navigate'>;
type Navigate = Navigation['navigate'];

/** What every answer to a sign-in may carry. */
export interface SignInAnswer extends UserData, Tokens, ServerTexts {
  theme?: string;
}

/** Why a number is not let in. A `message` "break" is left to the screen. */
export interface NumberRefusal extends ServerTexts {
  is_user_blocked?: boolean;
  restricted?: boolean;
  is_deactivated?: boolean;
  signup_service_stopped?: boolean;
}

type SignInRefusal = SignInAnswer & NumberRefusal;

/** Sent again without harm, while a slow answer still counts. */
const signingIn = { retry: true } satisfies RequestOptions;
/** Nobody waits for long to be let in. */
const sentOnce = { timeout: 10_000 } satisfies RequestOptions;

const FROM_BELOW = { transition: 'bottomTransition' } as const;
const AFTER_SIGN_IN = { fromLoginSignup: true };

/** These fields as the answer has them; one that it lacks is cleared in the stored record too. */
const pick = <K extends keyof UserData>(answer: UserData, ...fields: K[]): Pick<UserData, K> =>
  Object.fromEntries(fields.map((field) => [field, answer[field]])) as Pick<UserData, K>;

/** Who the user is, with these fields besides. */
const signedIn = (user: UserData, ...more: (keyof UserData)[]): UserData => ({
  ...pick(user, 'phone_verified', 'user_id', 'team_name', 'profile_created', ...more),
  id: user.user_id,
});

/**
 * Requests a session. A response without tokens is a refusal, also with status 200: some servers
 * send all their refusals that way.
 */
async function postSignIn(
  url: string,
  body: object,
  options?: RequestOptions,
): Promise<Answer<SignInAnswer, SignInRefusal>> {
  const answer = await postRecord<SignInAnswer, SignInRefusal>(url, body, options);
  return answer.ok && !answer.data.accesstoken ? { ...answer, ok: false, failed: true } : answer;
}

/** Nothing of an earlier sign-in may answer the one that begins, or get mixed up with its user. */
async function leaveLastUser(dispatch: Dispatch): Promise<void> {
  const [accessToken, user] = await Promise.all([appStorage.get('accesstoken'), storedUser()]);
  if (!accessToken && !user.mobile_number) return endSession();
  await dispatch(leaveSignUp());
  void dispatch(getRestrictedStates());
}

export const checkMobileExistence = (
  body: { mobile_number: string; disable_otp: boolean; deviceId: string },
  navigator: Navigator,
  onReply: (reply?: UserData & NumberRefusal) => void,
  onKnownUser: (hasPassword?: boolean) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    await leaveLastUser(dispatch);
    const answer = await post<UserData & ServerTexts, NumberRefusal>(
      MOBILE_EXISTENCE,
      { ...body, ps: true },
      signingIn,
    );
    onReply(answer.data);
    // Some servers refuse with status 200.
    const reply: UserData & NumberRefusal = answer.data ?? {};
    const { message, user_id, phone_verified, profile_created } = reply;
    const isKnown = answer.ok && user_id && phone_verified && profile_created;
    // While sign-ups are stopped, users with an account can still sign in and withdraw.
    const isStopped = message === 'break' || (answer.ok && reply.signup_service_stopped);
    if (reply.is_user_blocked || reply.restricted || (isStopped && !isKnown)) return;
    if (!answer.ok || reply.is_deactivated) {
      const title = reply.is_deactivated ? 'Account Deactivated' : 'Unable to send otp';
      dispatch(failureToast(title, textOf(message) || TRY_AGAIN));
      return;
    }

    // The response may lack the number, or mask it.
    const user = { ...withoutTokens(answer.data), mobile_number: body.mobile_number };
    if (isKnown) {
      const userData = await mergedUser(
        signedIn(user, 'profile_photo_small', 'mobile_number', 'is_password_availabe'),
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
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(SEND_OTP, { mobile_number: mobileNumber, ps: true });
    dispatch({ type: t.OTP_SENT, isOtpSent: answer.ok });
    if (answer.ok) {
      if (route) navigator?.navigate(route, { from, ...FROM_BELOW });
      dispatch(
        successToast('OTP Send successfully', 'Please check your mobile for OTP', answer.data),
      );
      return;
    }
    if (!answer.failed) {
      dispatch(failureToast('Unable to send otp', TRY_AGAIN, answer.data));
      return;
    }
    if (hasPassword) {
      navigator?.navigate('LoginWithPassword', FROM_BELOW);
      return;
    }
    // The code may still come, or be sent again from there.
    if (route) {
      navigator?.navigate(route === 'Otp' ? 'Otp' : 'LoginWithOtp', { from, ...FROM_BELOW });
    }
    const reason = isRefusal(answer) && textOf(answer.data?.message);
    dispatch(
      reason
        ? failureToast('Unable to send otp', reason, answer.data)
        : failureToast(
            "SMS server issue: We're on it!",
            'SMS service temporarily down. Please try again after some time.',
          ),
    );
  });

type SignUpStep = 'TeamName' | 'UploadProfile' | 'MatchesList';

/** The next step of a sign-up that is not finished; nothing for an answer that says nothing. */
function nextStep(user: UserData): SignUpStep {
  if (user.team_name === null || user.team_name === undefined) return 'TeamName';
  const photo = user.profile_photo_small;
  if (photo === null || photo === undefined) return 'UploadProfile';
  return photo ? 'TeamName' : 'MatchesList';
}

async function enter(dispatch: Dispatch, answer: SignInAnswer, navigate: Navigate): Promise<void> {
  await registerPushToken(dispatch, answer.accesstoken);
  navigate('MatchesList', AFTER_SIGN_IN);
}

function continueSignUp(step: SignUpStep, navigate: Navigate): void {
  navigate(step, step === 'MatchesList' ? { ...AFTER_SIGN_IN, ...FROM_BELOW } : FROM_BELOW);
}

export const verifyMobile = (
  otp: string,
  mobileNumber: string,
  navigate: Navigate,
  mode: 'verify_mobile' | 'login_with_otp',
  onFail: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const describe = (teamName?: string) => ({
      name: mode,
      teamName,
      mobileNumber,
      time: now(),
    });
    const fail = (answer?: Answer<SignInAnswer, SignInRefusal>) => {
      onFail();
      dispatch(
        failureToast(
          'OTP Verification Failed',
          'Unable to verify OTP, please try again',
          answer?.data,
        ),
      );
      if (answer && mode === 'verify_mobile') {
        callAllEvents('otp_fail', false, describe(answer.data?.team_name));
      }
    };

    const body = { otp, mobile_number: mobileNumber, ps: true };
    const send = () => postSignIn(VERIFY_MOBILE, body);
    const sent = send();
    const first = await inTime(sent, RETRY_AFTER);
    const answer = await (first ? retryOnce(first, send) : firstResponse(sent, send()));
    const isSecond = answer !== (first ?? (await inTime(sent, 0)));
    if (isSecond && isRefusal(answer)) {
      // The first try, whose answer got lost, has used the code up.
      onFail();
      void dispatch(sendOTP(mobileNumber));
      return;
    }
    if (!answer.ok) {
      fail(answer);
      return;
    }
    try {
      await signIn(answer.data);
    } catch (fault) {
      fail();
      throw fault;
    }

    async function signIn(user: SignInAnswer): Promise<void> {
      // The same code may have been sent twice. The second try is refused, and must not tell the user so.
      endSession();
      if (mode === 'verify_mobile') {
        callAllEvents('otp_success', false, describe(user.team_name));
      } else {
        logRegistration('login_with_otp', {
          MobileNumber: mobileNumber,
          Time: now(),
          AppVersion: nativeVersion,
        });
        callAllEvents('login_with_otp_success', false, describe(user.team_name));
        applyTheme(dispatch, user);
      }

      const userData = await mergedUser({
        ...signedIn(user, 'profile_photo_small', 'level'),
        mobile_number: mobileNumber,
      });
      void storeData('mobile_number', mobileNumber);
      void storeData('selected_theme', mode === 'login_with_otp' ? selectedTheme(user) : 'dark');
      await writeSession(userData, user);

      if (user.profile_created) void dispatch(getProfile());
      dispatch({ type: t.VERIFY_MOBILE, userData });
      if (user.profile_created) {
        await enter(dispatch, user, navigate);
      } else {
        const hasState = user.state !== null && user.state !== undefined;
        continueSignUp(hasState ? nextStep(user) : 'TeamName', navigate);
      }
    }
  });

export const validateOtp = (
  body: { otp: string; mobile_number: string },
  onValid: (answer: { phone_verified?: boolean }) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<{ phone_verified?: boolean }>(
      VALIDATE_OTP,
      { ...body, ps: true },
      { ...signingIn, shape: shapes.contentTypeOnly },
    );
    if (answer.ok) {
      onValid(answer.data);
      dispatch({ type: t.VALIDATE_OTP, data: answer.data });
    }
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
  });

export const loginWithPassword = (
  mobileNumber: string,
  password: string,
  navigator: Navigator,
  onBlocked?: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const stamp = () => ({ MobileNumber: mobileNumber, Time: now() });
    const answer = await postSignIn(
      LOGIN_WITH_PASSWORD,
      { mobile_number: mobileNumber, password },
      signingIn,
    );
    if (!answer.ok) {
      callAllEvents('login_with_pass_fail', false, stamp());
      if (answer.failed && answer.data?.is_user_blocked) {
        dispatch({ type: t.TOGGLE_MESSAGE_MODAL, isVisible: true });
        onBlocked?.();
      } else {
        dispatch(failureToast('Unable to login', TRY_AGAIN, answer.data));
      }
      return;
    }

    endSession();
    const user = answer.data;
    logRegistration('login', { ...stamp(), AppVersion: nativeVersion });
    callAllEvents('login_with_pass_success', false, stamp());
    attribution.setIdentity(mobileNumber);
    await registerPushToken(dispatch, user.accesstoken);
    applyTheme(dispatch, user);
    const userData = await mergedUser({
      ...signedIn(user, 'level'),
      ...(mobileNumber && { mobile_number: mobileNumber }),
    });
    void storeData('selected_theme', selectedTheme(user));
    await writeSession(userData, user);
    navigator.navigate('MatchesList', AFTER_SIGN_IN);
  });

export const truecallerSignUp = (
  proof: CallerIdProof,
  navigator: Navigator,
  onBreak: (refusal: NumberRefusal) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await postSignIn(TRUECALLER_SIGNIN, proof, {
      ...sentOnce,
      shape: shapes.contentTypeOnly,
    });
    if (answer.failed) {
      if (answer.data?.message === 'break') onBreak(answer.data);
      else if (answer.data) {
        const text = 'Unable to verify profile, please try again';
        dispatch(failureToast('Truecaller Verification Failed', text, answer.data));
      }
      return;
    }
    if (!answer.ok) return;

    endSession();
    const user = answer.data;
    const userData = await mergedUser(signedIn(user, 'profile_photo_small', 'mobile_number'));
    dispatch({ type: t.TRUECALLER_LOGIN, userData });
    await writeSession(userData, user);
    if (user.profile_created) {
      void dispatch(getProfile());
      if (user.mobile_number) attribution.setIdentity(user.mobile_number);
      logRegistration('login', { mobile: user.mobile_number, user_id: user.id });
      await enter(dispatch, user, navigator.navigate);
    } else {
      const onlyPhotoMissing = user.team_name && !user.profile_photo_small;
      navigator.navigate(onlyPhotoMissing ? 'UploadProfile' : 'TeamName');
    }
  });

export const resetPassword = (
  body: { otp: string; mobile_number: string; password: string },
  navigator: Navigator,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const { mobile_number, password } = body;
    const first = await postSignIn(RESET_PASSWORD, { ...body, ps: true }, sentOnce);
    // The code counts once. Where the answer got lost, whoever can log in has the new password.
    const answer = await retryOnce(first, () =>
      postSignIn(LOGIN_WITH_PASSWORD, { mobile_number, password }),
    );
    if (!answer.ok) {
      const text = answer.failed
        ? 'Unable to send verification link. Please try again.'
        : 'Password cannot have white space and special characters.';
      dispatch(failureToast('Reset Password Failed', text, first.data));
      return;
    }
    endSession();
    const user = answer.data;
    const userData = await mergedUser({
      ...pick(user, 'phone_verified', 'profile_created'),
      id: user.id ?? user.user_id,
      user_id: user.id ?? user.user_id,
    });
    await registerPushToken(dispatch, user.accesstoken);
    await writeSession(userData, user);
    navigator.navigate('App');
    dispatch(successToast('Reset Password Success', '', user));
  });

const savePassword = (
  save: () => Promise<Answer<object>>,
  done: string,
  refused: string,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await save();
    if (answer.ok) {
      dispatch(successToast(done, 'Go ahead and join the league', answer.data));
      return true;
    }
    const title = answer.failed ? 'Password Change Failed' : refused;
    dispatch(failureToast(title, 'Unable to set new password. Please try again.', answer.data));
    return false;
  });

export const addPassword = (body: { password: string }) =>
  savePassword(
    () =>
      recover(
        post<object>(ADD_PASSWORD, body),
        async () => {
          const profile = await getRecord<UserData>(GET_PROFILE);
          if (!profile.ok) return undefined;
          return profile.data.is_password_availabe ? {} : null;
        },
        {},
      ),
    'Password Added Success',
    'Password Add Failed',
  );

export const changePassword = (body: { old_password: string; new_password: string }) =>
  savePassword(
    async () => {
      const change = () => post<object>(CHANGE_PASSWORD, body);
      const first = await change();
      // A success needs no words.
      if (first.ok) return first;
      const answer = await retryOnce(first, change);
      if (answer === first || !answer.failed) return answer;
      // The old password is refused when it was wrong, and when the first try has replaced it.
      const message = 'It may have changed already. At your next login, try the new one.';
      return { ...answer, data: { message } };
    },
    'Password Change Success',
    'Password Change Failed',
  );

/** A free name has no suggestions; a taken one comes with others to choose from. */
export interface TeamNameCheck extends ServerTexts {
  suggestions?: string[];
}

/** Calls back with nothing where nobody can tell: a name may be free, and a friend's code right. */
export const checkTeamName = (
  teamName: string,
  onResult: (check: TeamNameCheck | undefined, failed: false) => void,
): Task<Promise<void>> =>
  task(async (_dispatch, getState) => {
    const answer = await post<TeamNameCheck, TeamNameCheck>(
      V2_CHECK_TEAM_NAME,
      { team_name: teamName },
      signingIn,
    );
    const isTaken = !!answer.data?.suggestions?.length;
    // The user's own name counts as taken, too, once it is saved. The answer that told so may be lost.
    let { team_name: own } = getState().userReducer.userData;
    if (isTaken && !own) {
      const profile = await getRecord<UserData>(GET_PROFILE);
      if (profile.ok) own = profile.data.team_name;
    }
    const check = isTaken && own === teamName ? {} : answer.data;
    onResult(isLost(answer) ? undefined : check, false);
  });

export const verifyState = (
  state: string,
  mobileNumber: string,
  navigate: Navigate,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<SignInAnswer>(VERIFY_STATE, { state }, signingIn);
    if (!answer.ok) {
      const text = 'Unable to verify OTP, please try again';
      dispatch(failureToast('OTP Verification Failed', text, answer.data));
      return;
    }
    const user = answer.data;
    const userData = await mergedUser({
      ...signedIn(user, 'profile_photo_small', 'state', 'level'),
      mobile_number: mobileNumber,
    });
    if (user.profile_created) void dispatch(getProfile());
    dispatch({ type: t.VERIFY_STATE, userData });
    if (user.profile_created) await enter(dispatch, user, navigate);
    else continueSignUp(nextStep(user), navigate);
  });

export const newReferralCode = (
  body: { referral_code: string },
  navigator: Navigator,
  onDone: (answer: Answer<unknown>) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const look = async () => {
      const profile = await getRecord<UserData>(GET_PROFILE);
      if (!profile.ok) return undefined;
      const { referred_by: friend = '' } = profile.data;
      return friend.toLowerCase() === body.referral_code.toLowerCase() ? {} : null;
    };
    const sent = post<object>(V2_ADD_REFERRAL_CODE, body, sentOnce);
    // Nobody can name a second friend. Where the answer got lost, the profile tells whether this one counts,
    // also to who sends the code again and is refused.
    const end = (await sent).failed ? await recover(sent, look, {}) : await sent;
    const isKnown = isRefusal(end) && end.status !== 404 && (await look());
    const answer = isKnown ? found(isKnown) : end;
    onDone(answer);
    if (answer.ok) {
      navigator.navigate('MatchesList', AFTER_SIGN_IN);
      dispatch({ type: t.V2_ADD_REFERRAL_CODE, data: answer.data });
    }
    if (!answer.failed) return;
    dispatch(
      answer.status === 404
        ? failureToast(
            'Incorrect Referral code',
            'Check your referral code again from your friend.',
          )
        : failureToast(
            'Referral Code Failed',
            textOf(answer.data?.message) || 'Unable to add referral code. Please try again.',
          ),
    );
  });
