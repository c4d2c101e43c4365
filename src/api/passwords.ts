import {
  ADD_PASSWORD,
  CHANGE_PASSWORD,
  GET_PROFILE,
  LOGIN_WITH_PASSWORD,
  RESET_PASSWORD,
} from '../core/endpoints';
import type { UserData } from '../core/records/user';
import type { Thunk } from '../core/store';
import type { Navigation } from '../shell/NavigationService';
import { endSession } from './http/client';
import { type ApiResponse, getRequired, post, thunk } from './http/request';
import { recover, retryOnce } from './payments/lostResponses';
import { postSignIn, shortTimeout } from './session/postSignIn';
import { mergeWithStoredUser, registerPushToken, writeSession } from './session/sessionStart';
import { failureToast, successToast } from './toast';

export const resetPassword = (
  body: { otp: string; mobile_number: string; password: string },
  navigator: Pick<Navigation, 'navigate'>,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const { mobile_number, password } = body;
    const first = await postSignIn(RESET_PASSWORD, { ...body, ps: true }, shortTimeout);
    // The OTP can be used only once. If the response got lost, a login shows whether the new
    // password is set.
    const response = await retryOnce(first, () =>
      postSignIn(LOGIN_WITH_PASSWORD, { mobile_number, password }),
    );
    if (!response.ok) {
      const text = response.failed
        ? 'Unable to send verification link. Please try again.'
        : 'Password cannot have white space and special characters.';
      dispatch(failureToast('Reset Password Failed', text, first.data));
      return;
    }
    endSession();
    const user = response.data;
    const { phone_verified, profile_created } = user;
    const id = user.id ?? user.user_id;
    const userData = await mergeWithStoredUser({
      phone_verified,
      profile_created,
      id,
      user_id: id,
    });
    await registerPushToken(dispatch, user.accesstoken);
    await writeSession(userData, user);
    navigator.navigate('App');
    dispatch(successToast('Reset Password Success', '', user));
  });

const savePassword = (
  save: () => Promise<ApiResponse<object>>,
  successTitle: string,
  refusalTitle: string,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await save();
    if (response.ok) {
      dispatch(successToast(successTitle, 'Go ahead and join the league', response.data));
      return true;
    }
    const title = response.failed ? 'Password Change Failed' : refusalTitle;
    dispatch(failureToast(title, 'Unable to set new password. Please try again.', response.data));
    return false;
  });

export const addPassword = (body: { password: string }) =>
  savePassword(
    () =>
      recover(
        post<object>(ADD_PASSWORD, body),
        async () => {
          const profile = await getRequired<UserData>(GET_PROFILE);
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
      const sendChange = () => post<object>(CHANGE_PASSWORD, body);
      const first = await sendChange();
      // A success may have an empty body.
      if (first.ok) return first;
      const response = await retryOnce(first, sendChange);
      if (response === first || !response.failed) return response;
      // The old password is refused if it was wrong, and if the first attempt has already replaced
      // it.
      const message = 'It may have changed already. At your next login, try the new one.';
      return { ...response, data: { message } };
    },
    'Password Change Success',
    'Password Change Failed',
  );
