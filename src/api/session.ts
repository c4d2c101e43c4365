import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import { ADD_ACQUISITION_SOURCE, ADD_FCM, REMOVE_FCM, USER_DEVICE_INFO } from '../core/endpoints';
import { tourKey } from '../core/newUserTour';
import type { Id } from '../core/records/id';
import { appStorage } from '../core/storage';
import type { Task } from '../core/store';
import { device } from '../platform/device';
import { TOKEN_HEADER } from './http/client';
import { post, put, shapes, task, type Answer } from './http/request';
import { forgetIdentity, leaveSession, type Navigate } from './logoutForce';
import { runningTalk } from './runningTalk';
import { failureToast } from './toast';

const TOUR_KEYS = [tourKey, 'show12PlayerTooltip'];

/** A user whose session has only expired signs in again, and needs these then. */
const LOGOUT_KEYS = [...TOUR_KEYS, 'notifee_backgroundSet', 'lineup_backgroundSet'];

export function logout(navigate: Navigate, keys = LOGOUT_KEYS): Task<Promise<void>> {
  forgetIdentity();
  return task(async (dispatch) => {
    await (await runningTalk())?.endClubTalk({ incidentally: true });
    const [pushToken, accessToken] = await Promise.all([
      appStorage.get('fcmToken').catch(() => null),
      appStorage.get('accesstoken').catch(() => null),
    ]);
    void dispatch(removeFcm(pushToken, accessToken));
    await leaveSession(dispatch, navigate, keys);
  });
}

/** Ends a sign-in half-way. The invite or the tapped message that brought the user stays for the next try. */
export const leaveSignUp = (): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const { referral } = getState().userReducer;
    await dispatch(logout(() => {}, TOUR_KEYS));
    if (referral) dispatch({ type: t.REFERRAL, referral });
  });

export const addFcm = (pushToken: string, accessToken: string): Task<Promise<void>> =>
  task(async () => {
    await post(
      ADD_FCM,
      { token: pushToken, is_ios: device.os === 'ios' ? 1 : 0, deviceId: device.uniqueId() },
      { shape: withToken(shapes.uncredentialed, accessToken) },
    );
  });

/** Takes its token along: by the time it is sent, the session's keys may be gone. */
export const removeFcm = (
  pushToken: string | null,
  accessToken?: string | null,
): Task<Promise<void>> =>
  task(async () => {
    await put(
      REMOVE_FCM,
      { token: pushToken, is_loggedout: true },
      { shape: accessToken ? withToken(shapes.common, accessToken) : shapes.common },
    );
  });

const withToken = <S extends { headers: object }>(shape: S, accessToken: string) => ({
  ...shape,
  headers: { ...shape.headers, [TOKEN_HEADER]: accessToken },
});

export const storeDeviceInfo = (
  userId: Id | undefined,
  os: string,
  brand: string,
  version: string,
): Task<Promise<void>> =>
  task(async () => {
    const body = { user_id: userId, version, device: brand, os };
    const { failed } = await post(USER_DEVICE_INFO, body, { shape: shapes.bare });
    callAllEvents('device_info', userId, { os, brand, version, api_success: !failed });
  });

export const addAcquisitionSource = (
  body: { acquisition_source: string },
  onDone?: (answer: Answer<unknown>) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<unknown>(ADD_ACQUISITION_SOURCE, body, {
      shape: shapes.plainAccept,
    });
    onDone?.(answer);
    if (answer.ok) dispatch({ type: t.ADD_ACQUISITION_SOURCE, data: answer.data });
    if (answer.failed) {
      dispatch(failureToast('Invalid request', 'Invalid request,Please try again', answer.data));
    }
  });
