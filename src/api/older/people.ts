/** Ways to sign up, to prove who one is, and to other people. */
import * as t from '../../core/actionTypes';
import { callAllEvents } from '../../core/analytics';
import {
  ADD_BENEFICIARY,
  ALL_NOTIFICATION,
  CHECK_TEAM_NAME,
  CREATE_PROFILE,
  RESEND_EMAIL,
  RIVAL_CLUB_INVITES,
  UPLOAD_PAN,
} from '../../core/endpoints';
import type { Id } from '../../core/records/id';
import type { Player } from '../../core/records/squad';
import { storeFlag } from '../../core/storage';
import type { Task } from '../../core/store';
import type { ChosenMessage } from '../../core/store/leaguesState';
import {
  get,
  post,
  put,
  reasonOf,
  task,
  withQuery,
  type Answer,
  type ServerTexts,
} from '../http/request';
import {
  bankRefused,
  keepProfile,
  logFailure,
  markBankAdded,
  NO_EMAIL,
  type ProfileAnswer,
} from '../proofs';
import { getAllNotification } from '../rivals';
import { send } from '../send';
import { mergedUser, now, registerPushToken, withoutTokens, writeSession } from '../sessionStart';
import type { SignInAnswer } from '../signIn';
import { failureToast, noToast, successToast, TRY_AGAIN } from '../toast';

/** The bonus promised with a referral code, in rupees: credited now, still to come, and in all. */
function signUpBonus(referralCode?: string): [amount: number, remaining: number, total: number] {
  if (!referralCode) return [25, 75, 100];
  return referralCode === 'worldcup' ? [50, 150, 200] : [25, 175, 200];
}

interface NewProfile {
  team_name?: string;
  dob?: string;
  state?: string;
  referal_code?: string;
  [field: string]: unknown;
}

export const createProfile = (body: NewProfile): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<SignInAnswer>(CREATE_PROFILE, body);
    if (!answer.ok) {
      callAllEvents('create_profile_failed', false, {
        teamName: body.team_name,
        reason: reasonOf(answer),
      });
      const text = 'Unable to create profile. Please try again.';
      dispatch(failureToast('Profile Creation Failed', text, answer.data));
      return;
    }
    const user = answer.data;
    await registerPushToken(dispatch, user.accesstoken);
    if (body.referal_code) user.referred_by = body.referal_code;
    const userData = await mergedUser(user);
    callAllEvents('create_profile', false, {
      teamName: body.team_name,
      dob: body.dob,
      state: body.state,
    });
    userData.id ??= userData.user_id;
    await writeSession(userData, user);
    dispatch({ type: t.CREATE_PROFILE, userData });
    const [amount, remaining_amount, totalSignUpBonusAmount] = signUpBonus(body.referal_code);
    dispatch({
      type: t.UPDATE_SIGNUP_BONUS_STATUS,
      status: true,
      amount,
      remaining_amount,
      totalSignUpBonusAmount,
    });
  });

export const checkTeamNameAvailability = (
  teamName: string,
  onResult: (available: boolean, failed: boolean) => void,
): Task<Promise<void>> =>
  task(async () => {
    const answer = await get<{ available?: boolean }>(
      withQuery(CHECK_TEAM_NAME, { teamname: teamName }),
    );
    if (answer.failed) onResult(false, answer.status !== 409);
    else onResult(answer.data.available ?? false, false);
  });

export const showSendOTP = (): Task => send({ type: t.SHOW_SEND_OTP });

export const showVerifyOTP = (): Task => send({ type: t.SHOW_VERIFY_OTP });

export const disableResetPasswordFlag = (): Task => send({ type: t.DISABLE_RESET_PASSWORD_FLAG });

export const resendEmail = (email: string, onDone?: (sent: true) => void): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(RESEND_EMAIL, { email_id: email });
    if (answer.ok) {
      dispatch(noToast);
      onDone?.(true);
      return;
    }
    dispatch(failureToast('Resend Email Failed', NO_EMAIL, answer.data));
  });

export const addPanDetails = (
  body: object,
  isReupload: boolean,
  onDone?: (added: true) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const submit = isReupload ? put : post;
    const answer: Answer<ProfileAnswer> = await submit(UPLOAD_PAN, body);
    if (!answer.ok) {
      logFailure('pan_upload_failed', answer);
      dispatch(failureToast('Unable to add PAN details', TRY_AGAIN, answer.data));
      return;
    }
    callAllEvents('pan_upload_success', false, { time: now(), isPanReUpload: isReupload });
    await keepProfile(answer.data);
    dispatch({ type: t.PAN_UPLOAD_COMPLETED, userData: withoutTokens(answer.data) });
    dispatch(
      successToast(
        'Pan Details Added',
        'Please wait for Pan Verification to complete',
        answer.data,
      ),
    );
    onDone?.(true);
  });

export const addBankDetails = (body: object, isReupload: boolean): Task<Promise<void>> =>
  task(async (dispatch) => {
    const submit = isReupload ? put : post;
    const answer: Answer<ServerTexts> = await submit(ADD_BENEFICIARY, body);
    if (!answer.ok) {
      bankRefused(dispatch, answer);
      return;
    }
    callAllEvents('bank_upload_success', false, { is_bank_reupload: isReupload });
    await markBankAdded();
    dispatch({ type: t.ADD_BENEFICIARY });
    dispatch(
      successToast(
        'Bank Details Added',
        'Please wait for Bank Verification to complete',
        answer.data,
      ),
    );
  });

export const readNotification = (id: Id | undefined, all: boolean): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(ALL_NOTIFICATION, { id, all });
    if (answer.ok && all) await dispatch(getAllNotification());
  });

export const friendRequestIndicator =
  (value: boolean): Task =>
  () =>
    storeFlag('unReadFriendRequest', value);

export const rivelClubList = (userId: Id, onList?: (list: unknown) => void): Task<Promise<void>> =>
  task(async () => {
    const answer = await get<unknown>(withQuery(RIVAL_CLUB_INVITES, { userId }));
    if (answer.ok) onList?.(answer.data);
    if (answer.failed) onList?.(false);
  });

export const trendingGifs = (gifs: unknown[]): Task =>
  send({ type: t.GIPHY_TRENDINGS, trendingGifs: gifs });

export const RandomGifTags = (giphyRandomTags: string[]): Task =>
  send({ type: t.GIPHY_RANDOM_TAGS, giphyRandomTags });

export const storeGifAbuseWords = (words: string[]): Task =>
  send({ type: t.GIPHY_WORD_SEARCH, storeGifAbuseWords: words });

export const showPerqsSwipe = (): Task => send({ type: t.SHOW_SWIPE_SHARE });

export const showLeaderboarAnimanation = (show: boolean): Task =>
  send({ type: t.HIDE_ANIMANATION, show });

export const enableDeepLink = (deepLinkLeagueCode: string): Task =>
  send({ type: t.ENABLE_DEEP_LINK, deepLinkLeagueCode });

export const showGroundView = (show: boolean, selectedPlayer?: Player): Task =>
  send({ type: t.SHOW_PLAYER_GROUND_VIEW, show, selectedPlayer });

export const toggleGiphyModal = (status: boolean, messageDetails?: ChosenMessage): Task =>
  send({ type: t.TOGGLE_GIFFY_MODAL, status, messageDetails });

export const instanceAgora = (engine: unknown): Task =>
  send({ type: t.INSTANCE_AGORA, setInstance: engine });
