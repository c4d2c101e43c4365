import { testUserNumber } from '../../sandbox/users/people';
import { navigation, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { speedUpTimers } from '../../test/fastTimers';
import { store } from '../core/store';
import * as passwords from './passwords';

const { sandbox, me } = setUpSignedInUser();
speedUpTimers();

const resetTo = (password: string) => {
  const otp = sandbox.world.codes.issue(testUserNumber);
  return passwords.resetPassword({ otp, mobile_number: testUserNumber, password }, navigation);
};
const notSet = 'Unable to set new password. Please try again.';

testActionCreators<typeof passwords>(sandbox, {
  addPassword: [
    () => {
      me().password = '';
      return passwords.addPassword({ password: 'zorvani1' });
    },
    { success: ['Password Added Success', 'Go ahead and join the league'] },
    { failure: ['Password Change Failed', notSet] },
  ],
  changePassword: [
    () => passwords.changePassword({ old_password: 'zorvani1', new_password: 'zorvani2' }),
    { success: ['Password Change Success', 'Go ahead and join the league'] },
    { status: 400, failure: ['Password Change Failed', notSet] },
  ],
  resetPassword: [
    () => resetTo('zorvani3'),
    {
      success: ['Reset Password Success', 'You can log in with your new password now.'],
      navigateCalls: [['App']],
    },
    {
      failure: ['Reset Password Failed', 'Unable to send verification link. Please try again.'],
    },
  ],
});

test('lost responses to a reset and a new password are recovered', async () => {
  navigation.navigate.mockClear();
  sandbox.interference.add({ path: '/user/auth/reset-password', lost: true });
  await store.dispatch(resetTo('zorvani4'));
  expect(navigation.navigate.mock.calls).toEqual([['App']]);

  me().password = '';
  sandbox.interference.add({ path: '/user/auth/add-password-ps', lost: true });
  await store.dispatch(passwords.addPassword({ password: 'zorvani5' }));
  expect(store.getState().commonReducer.errorMessage.title).toBe('Password Added Success');
});

test('a new password is accepted with an empty body', async () => {
  me().password = 'zorvani1';
  sandbox.interference.transformResponse = () => '';
  const body = { old_password: 'zorvani1', new_password: 'zorvani2' };
  expect(await store.dispatch(passwords.changePassword(body))).toBe(true);
  sandbox.interference.clear();
});
