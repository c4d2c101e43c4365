/*
 * Tests the profile actions against a sandbox server with a signed-in user. A table covers the
 * usual good and failed replies of the action creators, and the tests after it cover what spans
 * several calls or depends on a disturbed connection. They share one Redux store and one storage,
 * so some tests first clear the callback mock or read the state from before. Disturbances are
 * added to the sandbox just before the request that they are meant for.
 */
import {
  callbackMock,
  nonEmptyList,
  dispatchesFailure,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { speedUpTimers } from '../../test/fastTimers';
import { storage } from '../../test/platform/storage';
import * as t from '../core/actionTypes';
import { appStorage } from '../core/storage/storage';
import { store } from '../core/store';
import * as profile from './profile';
import { checkTeamName } from './signIn';

const { sandbox, me } = setUpSignedInUser();
speedUpTimers();
const updated: [string, string] = ['Profile Updated Successfully', 'Go ahead and join the league'];
const notUpdated: [string, string] = [
  'Profile Updation Failed',
  'Unable to update profile. Please try again.',
];
const withTeamName = (team_name: string) => expect.objectContaining({ team_name }) as unknown;

/** The fields that a profile form always sends. */
const allFields = { email: '', name: '', gender: 'Female', state: 'KA', dob: '1994-08-12' };

// An entry holds a function that makes the action, the expected effects of a good reply, and those
// of a failed one. The last two entries have no third part because their actions send no request.
testActionCreators<typeof profile>(sandbox, {
  getUserProfile: [
    () => profile.getUserProfile(undefined, callbackMock),
    { callbackCalls: [[]], state: { 'socialReducer.userProfile.tasks': nonEmptyList } },
    {},
  ],
  getProfileStats: [
    () => profile.getProfileStats(me().id),
    { state: { 'matchReducer.profileStats': expect.objectContaining({ team_name: 'AshaXI' }) } },
    {},
  ],
  getProfile: [
    () => profile.getProfile(callbackMock, true),
    { callbackCalls: [[withTeamName('AshaXI')]], state: { 'userReducer.userProfileLoaded': true } },
    { callbackCalls: [[{ status: 500, data: {} }]], ...dispatchesFailure(t.GET_PROFILE) },
  ],
  getUserProfileInformation: [
    () => profile.getUserProfileInformation(),
    {
      state: {
        'userReducer.userStats.stats': expect.anything(),
        'userReducer.userReferrals.total_users_referred': expect.any(Number),
      },
    },
    dispatchesFailure(t.GET_USER_PROFILE_INFORMATION),
  ],
  getUserStats: [
    () => profile.getUserStats(),
    { state: { 'userReducer.userStats.rewards': [] } },
    dispatchesFailure(t.GET_USER_STATS),
  ],
  getUserReferrals: [
    () => profile.getUserReferrals(),
    { state: { 'userReducer.userReferralsLoaded': true } },
    dispatchesFailure(t.GET_REFERRALS_STATUS),
  ],
  updateProfile: [
    () => profile.updateProfile({ ...allFields, name: 'Asha V' }),
    { success: updated, state: { 'userReducer.userData.name': 'Asha V' } },
    { failure: notUpdated },
  ],
  updateProfilePS: [
    () => profile.updateProfilePS({ ...allFields, name: 'Asha Verulkar' }),
    { success: updated, state: { 'userReducer.userData.name': 'Asha Verulkar' } },
    { failure: notUpdated },
  ],
  addProfileFields: [
    () =>
      profile.addProfileFields({ team_name: 'AshaXII', referal_code: 'FreshGuard' }, callbackMock),
    {
      callbackCalls: [[{ status: 200, data: withTeamName('AshaXII') }]],
      state: {
        'userReducer.userData.referred_by': 'FreshGuard',
        'userReducer.tooltipCoachMarkStatus': true,
      },
    },
    { failure: ['Profile Creation Failed', 'Unable to create profile. Please try again.'] },
  ],
  updateUserDataAction: [
    () => profile.updateUserDataAction({ state: 'MH' }),
    { state: { 'userReducer.userData.state': 'MH' } },
  ],
  errorMessage: [
    () => profile.errorMessage({ title: 'Oh', description: 'No' }, 'Error'),
    { failure: ['Oh', 'No'] },
  ],
});

// The access token and the raw stored user are compared as a pair, so a rewrite of either one by
// the photo or password step would fail the test. Only the step with a team name reaches
// writeSession.
test('only a new team name renews the session, not a new photo or password', async () => {
  const readSession = async () => [
    await appStorage.get('accesstoken'),
    storage.values.get('userData'),
  ];
  const before = await readSession();
  const photo = { profile_image: 'aGVsbG8=', file_name: 'me.png', is_base64: true };
  await store.dispatch(profile.addProfileFields(photo));
  expect(store.getState().userReducer.userData.profile_photo_small).toBe(me().photo);
  await store.dispatch(profile.addProfileFields({ password: 'zorvani2' }));
  expect(await readSession()).toEqual(before);

  sandbox.world.advance(1);
  await store.dispatch(profile.addProfileFields({ team_name: 'AshaXI' }));
  expect(await appStorage.get('accesstoken')).not.toBe(before[0]);
  expect(storage.values.get('userData')).toContain('"team_name":"AshaXI"');
});

// The first call is made for a user whose profile already exists and earns nothing, so 0 is shown.
// After profileCreated is reset, the second call earns 25. The third reply has no bonus, and 25
// must stay because addProfileFields skips the bonus action when there is no amount.
test('later steps of the sign-up keep the sign-up bonus', async () => {
  const shownBonus = () => store.getState().commonReducer.signUpBonusAmount;
  const fields = { team_name: 'AshaXI' };
  await store.dispatch(profile.addProfileFields(fields));
  expect(shownBonus()).toBe(0);
  me().profileCreated = false;
  await store.dispatch(profile.addProfileFields(fields));
  await store.dispatch(profile.addProfileFields(fields));
  expect(shownBonus()).toBe(25);
});

// The server saves the name but its reply never arrives. The action then has to find the name in
// the profile and call back once, as if the reply had come, with the tokens that are already
// stored.
test('a team name is saved even if the response gets lost', async () => {
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/user/auth/add-profile-fields-ps', lost: true });
  await store.dispatch(profile.addProfileFields({ team_name: 'AshaXI' }, callbackMock));
  expect(callbackMock.mock.calls).toMatchObject([[{ data: { team_name: 'AshaXI' } }]]);
  expect(await appStorage.get('accesstoken')).toBeTruthy();

  await store.dispatch(checkTeamName('AshaXI', callbackMock));
  expect(callbackMock).toHaveBeenLastCalledWith({}, false);
});

// With 'lost', the server has applied the edit, so the profile read afterwards contains it. With
// 'cut', the edit never took effect, and the profile still has the old name. The name contains the
// expected result, 'Asha true' or 'Asha false', so the two rows cannot be mistaken for each other.
test.each([
  ['is reported as saved if it was', { lost: true }, true],
  ['is reported as failed if it was not saved', { cut: true }, false],
])('a profile update without a response %s', async (_, disturbance, isSaved) => {
  const photo = sandbox.world.file('avatars/2.png');
  // A Date instead of a string, and with a time of day, so the comparison with the saved profile
  // has to work by day.
  const dob = new Date('1994-08-13T06:00');
  const edit = { ...allFields, name: `Asha ${isSaved}`, dob, profile_image: photo };
  sandbox.interference.add({ path: '/user/auth/profile', method: 'PUT', ...disturbance });
  expect(await store.dispatch(profile.updateProfile(edit))).toBe(isSaved);
});

// An empty object counts as loaded in the store, which null would not.
test('a user without statistics has empty ones', async () => {
  sandbox.interference.add({ path: '/user/auth/user-stats', status: 200, body: { stats: null } });
  await store.dispatch(profile.getUserStats());
  expect(store.getState().userReducer.userStats.stats).toEqual({});
});

// The action reports the missing verification as an error message and leaves the callback alone,
// although the request itself succeeded.
test('a profile without a verified email is not returned if one is required', async () => {
  me().details.email_verified = false;
  callbackMock.mockClear();
  await store.dispatch(profile.getProfile(callbackMock, true));
  expect(callbackMock).not.toHaveBeenCalled();
  expect(store.getState().commonReducer.errorMessage.title).toBe('Email not verified');
});

// The expected value is one call with the argument undefined. No call at all would leave a waiting
// screen without an answer.
test('without a connection, no profile is returned', async () => {
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/user/auth/profile', cut: true });
  await store.dispatch(profile.getProfile(callbackMock));
  expect(callbackMock.mock.calls).toEqual([[undefined]]);
});

// An edit replaces the stored user, and these replies contain nothing but a name. The id and team
// name must therefore be carried over from the user stored before. Two edits are made because the
// second one builds on what the first one stored.
test('the user stays signed in after edits without an id in the response', async () => {
  const path = '/user/auth/profile-fields-update';
  for (const name of ['Asha', 'Asha V']) {
    sandbox.interference.add({ path, status: 200, body: { name } });
    await store.dispatch(profile.updateProfilePS({ name }));
  }
  const owner = { id: me().id, user_id: me().id, team_name: 'AshaXI' };
  expect(JSON.parse(storage.values.get('userData') ?? '')).toMatchObject(owner);
  expect(store.getState().userReducer.userData).toMatchObject({ ...owner, name: 'Asha V' });
});

// One finished task with unclaimed XP is enough, even next to a claimed one. An unfinished task
// does not count, and a reply without tasks must give false instead of an exception.
test.each([
  [
    [
      { is_completed: true, xp_claimed: true },
      { is_completed: true, xp_claimed: false },
    ],
    true,
  ],
  [[{ is_completed: false, xp_claimed: false }], false],
  [undefined, false],
])('the tasks %j have unclaimed XP: %s', async (tasks, value) => {
  sandbox.interference.add({ path: '/user/social/profile', status: 200, body: { tasks } });
  await store.dispatch(profile.getUserProfile());
  expect(storage.values.get('unClaimedTaskXp')).toBe(JSON.stringify({ value }));
});
