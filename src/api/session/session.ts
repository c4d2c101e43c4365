import * as t from '../../core/actionTypes';
import { callAllEvents } from '../../core/analytics';
import {
  ADD_ACQUISITION_SOURCE,
  ADD_FCM,
  REMOVE_FCM,
  USER_DEVICE_INFO,
} from '../../core/endpoints';
import type { Id } from '../../core/records/id';
import { tourKey } from '../../core/storage/newUserTour';
import { appStorage } from '../../core/storage/storage';
import type { Thunk } from '../../core/store';
import { device } from '../../platform/device';
import { endRunningTalk } from '../clubTalk/loadRunningTalk';
import { TOKEN_HEADER } from '../http/client';
import { post, put, requestConfigs, thunk, type ApiResponse } from '../http/request';
import { failureToast } from '../toast';
import { clearIdentity, leaveSession, type Navigate } from './logoutForce';

const TOUR_KEYS = [tourKey, 'show12PlayerTooltip'];

/** Not removed when a session has only expired: the user signs in again and needs these then. */
const LOGOUT_KEYS = [...TOUR_KEYS, 'notifee_backgroundSet', 'lineup_backgroundSet'];

export function logout(navigate: Navigate, keys = LOGOUT_KEYS): Thunk<Promise<void>> {
  clearIdentity();
  return thunk(async (dispatch) => {
    await endRunningTalk();
    const [pushToken, accessToken] = await Promise.all([
      appStorage.get('fcmToken'),
      appStorage.get('accesstoken'),
    ]);
    void dispatch(removeFcm(pushToken, accessToken));
    await leaveSession(dispatch, navigate, keys);
  });
}

/**
 * Ends an unfinished sign-up. Keeps the invite or tapped message that brought the user for the next
 * attempt.
 */
export const leaveSignUp = (): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const { referral } = getState().userReducer;
    await dispatch(logout(() => {}, TOUR_KEYS));
    if (referral) dispatch({ type: t.REFERRAL, referral });
  });

export const addFcm = (pushToken: string, accessToken: string): Thunk<Promise<void>> =>
  thunk(async () => {
    await post(
      ADD_FCM,
      { token: pushToken, is_ios: device.os === 'ios' ? 1 : 0, deviceId: device.getUniqueId() },
      { config: withToken(requestConfigs.uncredentialed, accessToken) },
    );
  });

/**
 * Needs `accessToken` after a logout, since the stored token may be deleted before the request is
 * sent.
 */
export const removeFcm = (
  pushToken: string | null,
  accessToken?: string | null,
): Thunk<Promise<void>> =>
  thunk(async () => {
    await put(
      REMOVE_FCM,
      { token: pushToken, is_loggedout: true },
      {
        config: accessToken ? withToken(requestConfigs.common, accessToken) : requestConfigs.common,
      },
    );
  });

const withToken = <S extends { headers: object }>(config: S, accessToken: string) => ({
  ...config,
  headers: { ...config.headers, [TOKEN_HEADER]: accessToken },
});

export const storeDeviceInfo = (
  userId: Id | undefined,
  os: string,
  brand: string,
  version: string,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const body = { user_id: userId, version, device: brand, os };
    const { failed } = await post(USER_DEVICE_INFO, body, { config: requestConfigs.bare });
    callAllEvents('device_info', userId, { os, brand, version, api_success: !failed });
  });

export const addAcquisitionSource = (
  body: { acquisition_source: string },
  onDone?: (response: ApiResponse<unknown>) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<unknown>(ADD_ACQUISITION_SOURCE, body, {
      config: requestConfigs.plainAccept,
    });
    onDone?.(response);
    if (response.ok) dispatch({ type: t.ADD_ACQUISITION_SOURCE, data: response.data });
    if (response.failed) {
      dispatch(failureToast('Invalid request', 'Invalid request,Please try again', response.data));
    }
  });
