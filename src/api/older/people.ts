/**
 * No screen uses this file. It covers the older sign-up, the older upload of PAN and bank details,
 * notifications, rivals, and flags for GIFs, tooltips and links.
 */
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
import { storeFlag } from '../../core/storage/storage';
import type { Thunk } from '../../core/store';
import type { SelectedMessage } from '../../core/store/leaguesState';
import { dispatchAll } from '../dispatchAll';
import {
  get,
  getFailureReason,
  post,
  put,
  thunk,
  withQuery,
  type ApiResponse,
  type ServerTexts,
} from '../http/request';
import {
  EMAIL_NOT_SENT,
  logFailure,
  markBankAdded,
  type ProfileResponse,
  showBankRefusal,
  storeProfile,
} from '../kycHelpers';
import { getAllNotification } from '../rivals';
import type { SignInResponse } from '../session/postSignIn';
import {
  currentTimestamp,
  mergeWithStoredUser,
  registerPushToken,
  withoutTokens,
  writeSession,
} from '../session/sessionStart';
import { failureToast, hideToast, successToast, TRY_AGAIN } from '../toast';

/** The bonus promised with a referral code, in rupees: credited now, still to come, and in all. */
function signUpBonus(referralCode?: string): [amount: number, remaining: number, total: number] {
  // An empty string counts as no code. In each case the first two numbers add up to the third: 25
  // + 75 = 100 here, 50 + 150 = 200 and 25 + 175 = 200 below.
  if (!referralCode) return [25, 75, 100];
  // The comparison is exact, so 'WorldCup' gets 25 and 175 like any other code. Whether a code
  // exists is not checked here.
  return referralCode === 'worldcup' ? [50, 150, 200] : [25, 175, 200];
}

/**
 * The named fields are the ones createProfile reads itself; others are posted unchanged. The keys
 * go to the server as spelled, so renaming referal_code would change the request.
 */
interface NewProfile {
  team_name?: string;
  dob?: string;
  state?: string;
  referal_code?: string;
  [field: string]: unknown;
}

/**
 * Saves the new user in storage first and in the store second, then announces the bonus. A refused
 * request ends with an event and a toast, before any of the session steps.
 */
export const createProfile = (body: NewProfile): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<SignInResponse>(CREATE_PROFILE, body);
    if (!response.ok) {
      callAllEvents('create_profile_failed', false, {
        teamName: body.team_name,
        reason: getFailureReason(response),
      });
      const text = 'Unable to create profile. Please try again.';
      dispatch(failureToast('Profile Creation Failed', text, response.data));
      return;
    }
    const user = response.data;
    // The token comes straight from the response because writeSession runs only further down.
    await registerPushToken(dispatch, user.accesstoken);
    // Set before the merge so that the code becomes part of the user data that is stored and
    // dispatched. Without a code, the server's own referred_by is left as it is.
    if (body.referal_code) user.referred_by = body.referal_code;
    const userData = await mergeWithStoredUser(user);
    callAllEvents('create_profile', false, {
      teamName: body.team_name,
      dob: body.dob,
      state: body.state,
    });
    // Fills in a missing id only, so an id of 0 would stay. It must precede the next two steps,
    // which pass userData to storage and to the store.
    userData.id ??= userData.user_id;
    await writeSession(userData, user);
    dispatch({ type: t.CREATE_PROFILE, userData });
    // The amounts follow from the code the user entered, not from the response.
    const [amount, remaining_amount, totalSignUpBonusAmount] = signUpBonus(body.referal_code);
    dispatch({
      type: t.UPDATE_SIGNUP_BONUS_STATUS,
      status: true,
      amount,
      remaining_amount,
      totalSignUpBonusAmount,
    });
  });

/**
 * onResult gets two flags so that the caller can tell a taken name from a check that did not work.
 */
export const checkTeamNameAvailability = (
  teamName: string,
  onResult: (available: boolean, failed: boolean) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await get<{ available?: boolean }>(
      withQuery(CHECK_TEAM_NAME, { teamname: teamName }),
    );
    // Status 409 is an answer, not an error: it gives (false, false), the same as available:
    // false. A status of 500 gives (false, true). A reply without the available field counts as
    // taken.
    if (response.failed) onResult(false, response.status !== 409);
    else onResult(response.data.available ?? false, false);
  });

export const showSendOTP = (): Thunk => dispatchAll({ type: t.SHOW_SEND_OTP });

export const showVerifyOTP = (): Thunk => dispatchAll({ type: t.SHOW_VERIFY_OTP });

export const disableResetPasswordFlag = (): Thunk =>
  dispatchAll({ type: t.DISABLE_RESET_PASSWORD_FLAG });

/**
 * onDone is called on success only, so a caller that shows a spinner cannot rely on it to end the
 * wait after a failure.
 */
export const resendEmail = (email: string, onDone?: (sent: true) => void): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(RESEND_EMAIL, { email_id: email });
    if (response.ok) {
      // Dispatched before onDone, so a toast that onDone shows is not hidden again.
      dispatch(hideToast);
      onDone?.(true);
      return;
    }
    dispatch(failureToast('Resend Email Failed', EMAIL_NOT_SENT, response.data));
  });

export const addPanDetails = (
  body: object,
  isReupload: boolean,
  onDone?: (added: true) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    // A repeated upload changes the existing record with PUT; a first one creates it with POST.
    // Both use the same path and body.
    const submit = isReupload ? put : post;
    const response: ApiResponse<ProfileResponse> = await submit(UPLOAD_PAN, body);
    if (!response.ok) {
      logFailure('pan_upload_failed', response);
      dispatch(failureToast('Unable to add PAN details', TRY_AGAIN, response.data));
      return;
    }
    // The event carries the time and the re-upload flag but nothing from the body. people.test.ts
    // fails if PAN details appear here.
    callAllEvents('pan_upload_success', false, {
      time: currentTimestamp(),
      isPanReUpload: isReupload,
    });
    // Storage is written before the store, and onDone comes last, so the callback runs when both
    // have been updated.
    await storeProfile(response.data);
    // The store gets the response without its tokens, while storeProfile above receives it whole.
    dispatch({ type: t.PAN_UPLOAD_COMPLETED, userData: withoutTokens(response.data) });
    dispatch(
      successToast(
        'Pan Details Added',
        'Please wait for Pan Verification to complete',
        response.data,
      ),
    );
    onDone?.(true);
  });

/**
 * The reply is typed as texts only, not as a profile, so the linked account is recorded by
 * markBankAdded in storage and by ADD_BENEFICIARY in the store. There is no callback.
 */
export const addBankDetails = (body: object, isReupload: boolean): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const submit = isReupload ? put : post;
    const response: ApiResponse<ServerTexts> = await submit(ADD_BENEFICIARY, body);
    if (!response.ok) {
      showBankRefusal(dispatch, response);
      return;
    }
    callAllEvents('bank_upload_success', false, { is_bank_reupload: isReupload });
    await markBankAdded();
    dispatch({ type: t.ADD_BENEFICIARY });
    dispatch(
      successToast(
        'Bank Details Added',
        'Please wait for Bank Verification to complete',
        response.data,
      ),
    );
  });

export const readNotification = (id: Id | undefined, all: boolean): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(ALL_NOTIFICATION, { id, all });
    // Only marking everything as read fetches the list again. After a single id the list in the
    // store is not refreshed, and a failed request passes without a toast.
    if (response.ok && all) await dispatch(getAllNotification());
  });

/**
 * Writes to phone storage only. Nothing is dispatched, so no component is redrawn through the
 * store.
 */
export const friendRequestIndicator =
  (value: boolean): Thunk =>
  () =>
    storeFlag('unReadFriendRequest', value);

export const rivelClubList = (userId: Id, onList?: (list: unknown) => void): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await get<unknown>(withQuery(RIVAL_CLUB_INVITES, { userId }));
    // onList receives either the list or false, so a caller must test for false before treating
    // the value as a list.
    if (response.ok) onList?.(response.data);
    if (response.failed) onList?.(false);
  });

export const trendingGifs = (gifs: unknown[]): Thunk =>
  dispatchAll({ type: t.GIPHY_TRENDINGS, trendingGifs: gifs });

export const RandomGifTags = (giphyRandomTags: string[]): Thunk =>
  dispatchAll({ type: t.GIPHY_RANDOM_TAGS, giphyRandomTags });

export const storeGifAbuseWords = (words: string[]): Thunk =>
  dispatchAll({ type: t.GIPHY_WORD_SEARCH, storeGifAbuseWords: words });

export const showPerqsSwipe = (): Thunk => dispatchAll({ type: t.SHOW_SWIPE_SHARE });

/**
 * The action type speaks of hiding, but the value is taken as given: true ends up as true in
 * userReducer.show.
 */
export const showLeaderboarAnimanation = (show: boolean): Thunk =>
  dispatchAll({ type: t.HIDE_ANIMANATION, show });

/**
 * Only the code is sent; the same action also makes the reducer set enable_deep_link to true.
 */
export const enableDeepLink = (deepLinkLeagueCode: string): Thunk =>
  dispatchAll({ type: t.ENABLE_DEEP_LINK, deepLinkLeagueCode });

export const showGroundView = (show: boolean, selectedPlayer?: Player): Thunk =>
  dispatchAll({ type: t.SHOW_PLAYER_GROUND_VIEW, show, selectedPlayer });

export const toggleGiphyModal = (status: boolean, messageDetails?: SelectedMessage): Thunk =>
  dispatchAll({ type: t.TOGGLE_GIFFY_MODAL, status, messageDetails });

/**
 * The engine is passed on untouched under the key setInstance.
 */
export const instanceAgora = (engine: unknown): Thunk =>
  dispatchAll({ type: t.INSTANCE_AGORA, setInstance: engine });
