import { testUserNumber } from '../../../sandbox/users/people';
import {
  callbackMock,
  navigation,
  setUpSignedInUser,
  testActionCreators,
} from '../../../test/actionCreators';
import { analytics } from '../../../test/platform/analytics';
import { secrets } from '../../../test/platform/secrets';
import { storage } from '../../../test/platform/storage';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { loginWithPassword } from '../signIn';
import * as session from './session';

const { sandbox, me } = setUpSignedInUser();
const clearedState = {
  'userReducer.userData': { dob: '', state: '', minWithdraw: 100, aadhar_status: null },
  'commonReducer.theme': 'dark',
  'userReducer.referral': 'FreshGuard',
};

testActionCreators<typeof session>(sandbox, {
  addFcm: [() => session.addFcm('push-token', 'any'), { dispatched: [] }, {}],
  removeFcm: [() => session.removeFcm('push-token'), { dispatched: [] }, {}],
  storeDeviceInfo: [
    () => session.storeDeviceInfo(me().id, 'Android 34', 'Test Phone', '2'),
    { dispatched: [] },
    {},
  ],
  addAcquisitionSource: [
    () => session.addAcquisitionSource({ acquisition_source: 'Friends' }, callbackMock),
    {
      callbackCalls: [[expect.objectContaining({ status: 200 })]],
      dispatched: [{ type: t.ADD_ACQUISITION_SOURCE, data: { acquisition_source: 'Friends' } }],
    },
    {
      callbackCalls: [[expect.objectContaining({ status: 500 })]],
      failure: ['Invalid request', 'Invalid request,Please try again'],
    },
  ],
  leaveSignUp: [
    () => {
      store.dispatch({ type: t.REFERRAL, referral: 'FreshGuard' });
      return session.leaveSignUp();
    },
    { state: clearedState },
  ],
  logout: [
    () => session.logout(callbackMock),
    { dispatched: [{ type: t.LOGOUT }, { type: t.CHANGE_THEME, theme: 'dark' }] },
  ],
});

test('the event `device_info` contains whether the request succeeded', () => {
  const events = analytics.logEvent.mock.calls.filter(([name]) => name === 'device_info');
  expect(events.map(([, payload]) => payload?.api_success)).toEqual([false, true]);
});

test('a logout unregisters the phone from push messages', async () => {
  await store.dispatch(loginWithPassword(testUserNumber, 'zorvani1', navigation));
  storage.values.set('fcmToken', 'test-device');
  await store.dispatch(session.addFcm('test-device', secrets.values.get('accesstoken')!));
  expect(sandbox.devices.idsOf(testUserNumber)).toEqual(['test-device']);
  await store.dispatch(session.logout(callbackMock));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sandbox.devices.idsOf(testUserNumber)).toEqual([]);
  expect(analytics.setUserId).toHaveBeenLastCalledWith(null);
});
