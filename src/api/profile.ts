/*
 * Loads, edits and completes the profile of the user, and keeps the Redux store and the stored
 * user in step with the replies. The loaders turn a reply into one action and, on failure, mostly
 * send the same action type with unableToFetch. Edits and the team name step of the sign-up may
 * have been saved even if the reply was lost, so they read the profile again before they report a
 * failure. Guards from the staleGuard module are set up before a request and applied to its reply,
 * because user data can change in between. Tokens are removed from loaded profiles before these
 * reach the store or a callback.
 */
import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  CREATE_PROFILE,
  EDIT_PROFILE_PS,
  GET_PROFILE,
  GET_PROFILE_STATS,
  GET_REFERRALS_STATUS,
  GET_USER_STATS,
  GET_WALLET,
  USER_PROFILE,
  V2_ADD_PROFILE_FIELDS,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { ProfileStats } from '../core/records/profileStats';
import type { SocialProfile } from '../core/records/social';
import type { UserData, UserReferrals, UserStats } from '../core/records/user';
import type { WalletBalance } from '../core/records/wallet';
import { storeTaxFlag } from '../core/storage/depositTax';
import { appStorage, storeFlag } from '../core/storage/storage';
import { storeUser } from '../core/storage/storeUser';
import type { Action, Dispatch, Thunk } from '../core/store';
import { parseBirthDate } from '../core/validation/birthDate';
import { appEvents } from '../platform/appEvents';
import { attribution } from '../platform/attribution';
import { device } from '../platform/device';
import { dispatchAll } from './dispatchAll';
import {
  allOrNull,
  appendEncoded,
  getFailureReason,
  getOrDefault,
  getRequired,
  post,
  postRequired,
  put,
  requestConfigs,
  slowUpload,
  thunk,
  type ApiResponse,
  type ServerTexts,
} from './http/request';
import { createStaleGuard, createUserDataGuard, profileStaleGuard } from './http/staleGuard';
import { getSurpriseBonusList } from './luckyCards';
import { recover } from './payments/lostResponses';
import {
  applyTheme,
  logRegistration,
  mergeWithStoredUser,
  nativeVersion,
  registerPushToken,
  replaceStoredUser,
  withoutTokens,
  writeSession,
  type Tokens,
} from './session/sessionStart';
import { failureToast, successToast } from './toast';

type Profile = UserData & { theme?: string };

/**
 * The profile, or the status and texts of a refusal. `getProfile` calls back with undefined if
 * there was no response.
 */
export type ProfileResult = Profile | { status?: number; data?: ServerTexts };

export const getProfile = (
  onProfile?: (reply?: ProfileResult) => void,
  onlyVerifiedEmail = false,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    // Created before the request, so that the guard covers the whole time until the reply is
    // merged.
    const { mergeProfile } = createUserDataGuard(getState);
    const response = await getRequired<Profile & Tokens>(GET_PROFILE);
    if (!response.ok) {
      // A failed request passes on its status and texts, such as { status: 500, data: {} }, or
      // undefined if it has no status. A reply that is neither ok nor failed passes on its data
      // without the tokens, and causes no callback if it has none.
      const { status, data } = response;
      if (response.failed) onProfile?.(status === undefined ? undefined : { status, data });
      else if (response.data) onProfile?.(withoutTokens(response.data));
      dispatch({ type: t.GET_PROFILE, unableToFetch: true });
      return;
    }
    const profile = mergeProfile(withoutTokens(response.data));
    // Must come before storeUser below, which saves the user as the reducer has left it, not the
    // bare reply.
    dispatch({ type: t.GET_PROFILE, userData: profile });
    applyTheme(dispatch, profile);
    // The next start may be offline.
    void storeUser(getState().userReducer.userData);
    if (!onProfile) return;
    // The store and the theme are already updated here. Only the callback is withheld, and a
    // missing email_verified counts as not verified.
    if (onlyVerifiedEmail && !profile.email_verified) {
      const text = 'Please verify the email id by clicking link in email';
      dispatch(failureToast('Email not verified', text));
      return;
    }
    onProfile(profile);
  });

/** New users have no `stats`. In the Redux store, that would mean "not loaded". */
const withStats = (response: UserStats): UserStats => ({
  ...response,
  stats: response.stats ?? {},
});

/** Loads the four parts of the profile page. If one fails, the Redux store keeps the old ones. */
export const getUserProfileInformation = (): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const { mergeWallet, mergeProfile } = createUserDataGuard(getState);
    const responses = await allOrNull(
      getRequired<UserData & Tokens>(GET_PROFILE),
      getRequired<WalletBalance>(GET_WALLET),
      getOrDefault<UserStats>(GET_USER_STATS, {}),
      getOrDefault<UserReferrals>(GET_REFERRALS_STATUS, {}),
    );
    // One action fills all four parts, so the page never mixes new parts with old ones from this
    // load.
    if (!responses) {
      dispatch({ type: t.GET_USER_PROFILE_INFORMATION, unableToFetch: true });
      return;
    }
    // Not awaited, so the bonus list cannot delay the profile page.
    void dispatch(getSurpriseBonusList());
    const [profile, wallet, stats, referralsStatus] = responses;
    dispatch({
      type: t.GET_USER_PROFILE_INFORMATION,
      profile: mergeProfile(withoutTokens(profile)),
      wallet: mergeWallet(wallet),
      stats: withStats(stats),
      referralsStatus,
    });
  });

export const getUserStats = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getOrDefault<UserStats>(GET_USER_STATS, {});
    dispatch(
      response.ok
        ? { type: t.GET_USER_STATS, userStats: withStats(response.data) }
        : { type: t.GET_USER_STATS, unableToFetch: true },
    );
    return response.ok;
  });

export const getUserReferrals = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getOrDefault<UserReferrals>(GET_REFERRALS_STATUS, {});
    // The empty list comes before the spread, so a list from the server replaces it.
    dispatch(
      response.ok
        ? // The server may omit an empty list. In the Redux store, that would mean "not loaded".
          { type: t.GET_REFERRALS_STATUS, userReferrals: { referral_users: [], ...response.data } }
        : { type: t.GET_REFERRALS_STATUS, unableToFetch: true },
    );
    return response.ok;
  });

/**
 * An undefined field is not part of the edit. An empty text is: findSavedProfile accepts it if the
 * profile has that field empty or lacks it. For the birth date and the photo, an empty value means
 * no change.
 */
export interface ProfileEdit {
  email?: string;
  name?: string;
  gender?: string;
  state?: string;
  dob?: string | Date;
  profile_image?: string;
  file_name?: string;
}

type EditedProfile = UserData & Tokens & ServerTexts;
type EditResponse = ApiResponse<EditedProfile>;

/**
 * Returns the profile if it contains the changes, null if not, and undefined if the request failed.
 * A new photo has a new URL.
 */
async function findSavedProfile(
  edit: ProfileEdit,
  before: UserData,
): Promise<EditedProfile | null | undefined> {
  const response = await getRequired<EditedProfile>(GET_PROFILE);
  if (!response.ok) return undefined;
  const profile = response.data;
  // Reduces a birth date to its parsed parts, joined into one text, so that two spellings of the
  // same day compare as equal.
  const dayOf = (dob = '') => Object.values(parseBirthDate(dob)).join();
  // Each part of the edit must be found in the profile. For example, the edit { email: '', name:
  // 'Asha V' } matches a profile with that name and no email, but not one that is still named
  // 'Asha'. The content of a photo cannot be compared, so a changed URL stands for it. The date
  // must be one that Date can read, since toISOString throws otherwise.
  const isSaved =
    (['email', 'name', 'gender', 'state'] as const).every(
      (field) => edit[field] === undefined || edit[field] === (profile[field] ?? ''),
    ) &&
    (!edit.dob || dayOf(new Date(edit.dob).toISOString()) === dayOf(profile.dob)) &&
    (!edit.profile_image || profile.profile_photo_small !== before.profile_photo_small);
  return isSaved ? profile : null;
}

/** The response replaces the whole stored profile. */
async function showEditResult(
  dispatch: Dispatch,
  edit: ProfileEdit,
  response: EditResponse,
): Promise<boolean> {
  if (response.ok) {
    // Both the action and the event below use the user returned here rather than the reply,
    // because an edit reply may lack the id.
    const userData = await replaceStoredUser(response.data);
    const { email, name, gender, state, dob } = edit;
    callAllEvents('edit_profile_success', userData.id, { email, name, gender, state, dob });
    // A profile requested before this edit may still arrive with the old fields, so the guard is
    // told before the store changes.
    profileStaleGuard.markChanged();
    dispatch({ type: t.UPDATE_PROFILE, userData });
    const text = 'Go ahead and join the league';
    dispatch(successToast('Profile Updated Successfully', text, response.data));
    return true;
  }
  // Only a refusal that came as a regular reply is counted as an event. The toast below appears in
  // both cases.
  if (!response.failed) {
    callAllEvents('update_profile_failed', false, { reason: getFailureReason(response) });
  }
  const text = 'Unable to update profile. Please try again.';
  dispatch(failureToast('Profile Updation Failed', text, response.data));
  return false;
}

/**
 * Makes an updater from a function that sends the edit, so that the two endpoints share the
 * recovery and the result handling. The updater resolves to true if the edit was saved, whether
 * that is known from the reply or from the profile read afterwards.
 */
const createProfileUpdater =
  (send: (edit: ProfileEdit) => Promise<EditResponse>) =>
  (edit: ProfileEdit): Thunk<Promise<boolean>> =>
    thunk(async (dispatch, getState) => {
      // Taken before sending, because findSavedProfile needs the old photo URL to recognise a new
      // one.
      const { userData } = getState().userReducer;
      const request = send(edit);
      const findResult = () => findSavedProfile(edit, userData);
      // The edit is sent once: awaiting the same promise again does not repeat the request. Only a
      // failed request needs the search for a saved result, while a refusal goes straight to
      // showEditResult.
      const response = (await request).failed
        ? await recover(request, findResult, {})
        : await request;
      return showEditResult(dispatch, edit, response);
    });

/**
 * Both updaters allow for a slow upload because an edit can contain a photo.
 */
export const updateProfile = createProfileUpdater((edit) => put(CREATE_PROFILE, edit, slowUpload));

export const updateProfilePS = createProfileUpdater((edit) =>
  post(EDIT_PROFILE_PS, edit, slowUpload),
);

/** The fields of one step of the sign-up: the team name, the photo or the password. */
export interface ProfileFields {
  team_name?: string;
  dob?: string;
  state?: string;
  referal_code?: string;
  profile_image?: string | number;
  file_name?: string;
  is_base64?: boolean;
  password?: string;
  is_promotional_subscribed?: boolean;
  deviceId?: string;
}

export interface ProfileFieldsResponse extends UserData, Tokens {
  profile_image?: string;
  signup_bonus_earned?: number;
}

/**
 * Returns the profile if the team name was saved. The session goes on, so its tokens stay valid.
 */
async function findSavedName(teamName: string): Promise<ProfileFieldsResponse | null | undefined> {
  const profile = await getRequired<UserData>(GET_PROFILE);
  if (!profile.ok) return undefined;
  // Null says that the profile was read and has another name. That differs from undefined above,
  // where nothing is known about the name.
  if (profile.data.team_name !== teamName) return null;
  // The profile reply replaces the lost one, so it needs the tokens that writeSession will store.
  // A missing token becomes an empty text to keep the type.
  const [accesstoken, refreshtoken] = await Promise.all([
    appStorage.get('accesstoken'),
    appStorage.get('refreshtoken'),
  ]);
  return { ...profile.data, accesstoken: accesstoken ?? '', refreshtoken: refreshtoken ?? '' };
}

/**
 * Sends one step of the sign-up. A team name selects the fuller path: a limit of ten seconds, a
 * search for the saved name after a lost reply, the registration events, the push token and a new
 * session. Steps with a photo only merge the reply into the stored user, and a password step ends
 * after the callback.
 */
export const addProfileFields = (
  fields: ProfileFields,
  onResponse?: (response: { status: number; data: ProfileFieldsResponse }) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const { team_name: teamName, dob, state } = fields;
    const options = teamName ? { timeout: 10_000 } : slowUpload;
    const send = teamName ? postRequired : post;
    const request = send<ProfileFieldsResponse>(V2_ADD_PROFILE_FIELDS, fields, options);
    const response = await (teamName
      ? recover(request, () => findSavedName(teamName), {})
      : request);
    if (!response.ok) {
      const reason = getFailureReason(response);
      callAllEvents('create_profile_failed', false, { teamName, reason });
      if (response.failed) {
        logRegistration('create_profile_failed', { teamName, reason });
        appEvents.logEvent('create_profile_failed', { teamName, reason });
      }
      const text = 'Unable to create profile. Please try again.';
      dispatch(failureToast('Profile Creation Failed', text, response.data));
      return;
    }

    // The callback runs before the stored user, the session and the Redux store are updated, so it
    // has to use the data it is given.
    onResponse?.({ status: response.status, data: response.data });
    if (fields.password) return;

    // A copy, because referred_by is set on it below and the callback may have kept the reply.
    const profile = { ...response.data };
    if (teamName) {
      if (profile.mobile_number) attribution.setIdentity(profile.mobile_number);
      // Number drops leading zeros and JSON.stringify adds double quotes that are part of the
      // value: the mobile number '0123' gives "+91123" with its quotes.
      const completion = {
        Name: profile.team_name,
        Phone: JSON.stringify(`+91${Number(profile.mobile_number)}`),
        Photo: profile.profile_image,
        Platform: device.os,
        AppVersion: nativeVersion,
      };
      logRegistration('create_profile_completed', completion);
      callAllEvents('create_profile_success', false, { teamName, dob, state });
      appEvents.logEvent('create_profile_completed', completion);
      // The token comes from the reply because the new session is not written until further down.
      await registerPushToken(dispatch, profile.accesstoken);
    }
    // The code that the user entered takes precedence over a referred_by in the reply.
    if (fields.referal_code) profile.referred_by = fields.referal_code;
    const userData = await mergeWithStoredUser(profile);
    // Needs the merged user, so it follows the merge. Other steps leave the tokens as they are.
    if (teamName) await writeSession(userData, profile);
    dispatch({ type: t.CREATE_PROFILE, userData });
    // Later steps have no bonus, and neither has the profile that replaces a lost response.
    const { signup_bonus_earned: amount } = response.data;
    // An amount of 0 or none sends no action. A bonus of 25 from the team name step thus stays
    // visible after the photo step.
    if (amount) dispatch({ type: t.UPDATE_SIGNUP_BONUS_STATUS, status: true, amount });
  });

/**
 * The guard is marked when the action is made, not when it is dispatched, so dispatch the result
 * right away.
 */
export function updateUserDataAction(fields: UserData): Action {
  profileStaleGuard.markChanged();
  return { type: t.UPDATE_PROFILE, userData: fields };
}

/**
 * Only the exact kind 'Error' shows a failure. Without a kind, or with any other one, the message
 * appears as a success.
 */
export const errorMessage = (
  { title, description }: { title?: string; description?: string } = {},
  kind?: string,
): Thunk =>
  dispatchAll({
    type: t.TOGGLE_ERROR_MESSAGE,
    showToast: true,
    errorMessage:
      kind === 'Error' ? { title, description } : { isSuccess: true, title, description },
  });

/**
 * One guard for all calls of getUserProfile, so that a reply can be checked against requests begun
 * later.
 */
const taskStaleGuard = createStaleGuard();

export const getUserProfile = (userId?: Id, onLoaded?: () => void): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const url = userId ? appendEncoded(`${USER_PROFILE}/`, userId) : USER_PROFILE;
    // Has to precede the await, since it marks the start of this request.
    const isFresh = taskStaleGuard.begin();
    const response = await getRequired<SocialProfile>(url);
    if (!response.ok) return false;
    onLoaded?.();
    // An outdated reply still counts as loaded: onLoaded has run and the result is true, but
    // neither the store nor the stored flags change.
    if (!isFresh()) return true;
    dispatch({ type: t.USER_PROFILE, userProfile: response.data });
    storeTaxFlag(!!response.data.gst_regulation_enabled);
    // Both comparisons are strict, so a task that lacks xp_claimed does not count as unclaimed.
    // Without tasks, the flag is stored as false, which clears an earlier true.
    const hasUnclaimedXp = (response.data.tasks ?? []).some(
      ({ is_completed, xp_claimed }) => is_completed === true && xp_claimed === false,
    );
    storeFlag('unClaimedTaskXp', hasUnclaimedXp);
    return true;
  });

/**
 * Takes over only the headers of the shared configuration, not its other settings.
 */
const plainAccept = { config: { headers: requestConfigs.plainAccept.headers } };

export const getProfileStats = (userId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getRequired<ProfileStats>(
      appendEncoded(`${GET_PROFILE_STATS}/`, userId),
      plainAccept,
    );
    if (response.failed) return false;
    dispatch({ type: t.GET_PROFILE_STATS, profileStats: response.data });
    // Writes the same flag as getUserProfile, so the later reply decides. A missing field is
    // stored as false.
    storeTaxFlag(!!response.data.gst_regulation_enabled);
    return true;
  });
