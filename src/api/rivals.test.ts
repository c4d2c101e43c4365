import type { User } from '../../sandbox/users/users';
import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { storage } from '../../test/platform/storage';
import { requestsDuring } from '../../test/sandbox';
import { appStorage } from '../core/storage/storage';
import { store } from '../core/store';
import * as rivals from './rivals';
import { hideToast } from './toast';

const { sandbox, me } = setUpSignedInUser();
const getRivals = () => sandbox.world.social.rivals;
const friend = () => getRivals().of(me())[0]!;
const stranger = (index: number): User =>
  sandbox.world.users
    .all()
    .filter(
      (user) => user !== me() && user.standing === 'active' && !getRivals().between(me(), user),
    )
    .at(index)!;
let requestedUser: User;
let requester: User;
let token = '';

beforeAll(async () => {
  [requestedUser, requester] = [stranger(-1), stranger(-2)];
  getRivals().sendRequest(requester, me());
  token = (await appStorage.get('accesstoken'))!;
  const match = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  sandbox.world.social.challenges.send(friend(), [me()], match.leagues[0]!);
});

const league = () =>
  sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!.leagues[0]!;
const notificationData = { largeIcon: '', screenData: {} };
const club = () => sandbox.world.social.clubs.of(me())!.id;

testActionCreators<typeof rivals>(sandbox, {
  getFriendsList: [
    () => rivals.getFriendsList(),
    () => ({ state: { 'socialReducer.pendingFriendRequest.0.user_id': requester.id } }),
    {},
  ],
  sendFriendRequest: [
    () => rivals.sendFriendRequest({ id: requestedUser.id, senderId: '1', ...notificationData }),
    { dispatched: [] },
    { failure: ['Rival request', 'Check your connection and try again.'] },
  ],
  updateFriendStatus: [
    () => rivals.updateFriendStatus({ id: requester.id, status: 'Accepted', ...notificationData }),
    () => ({
      state: {
        'socialReducer.pendingFriendRequest': expect.not.arrayContaining([
          expect.objectContaining({ user_id: requester.id }),
        ]),
        [`socialReducer.friendsProfile.${requester.id}.is_friend`]: true,
      },
    }),
    { failure: ['Rival request', 'Check your connection and try again.'] },
  ],
  unFriendRival: [
    () => rivals.unFriendRival(requester.id),
    () => ({
      success: ['Unfriend Rival', 'User has been removed from your Rival list'],
      state: { [`socialReducer.friendsProfile.${requester.id}.is_friend`]: false },
    }),
    { failure: ['Unfriend Rival', 'Check your connection and try again.'] },
  ],
  getFriendsProfile: [
    () => rivals.getFriendsProfile(friend().id),
    () => ({
      state: { [`socialReducer.friendsProfile.${friend().id}.is_friend`]: true },
    }),
    {},
  ],
  getAllFriendsList: [
    () => rivals.getAllFriendsList({ offset: 0, limit: 50, oldList: false }, callbackMock),
    () => ({
      callbackCalls: [[nonEmptyList]],
      state: { 'socialReducer.allFriendsList.length': getRivals().of(me()).length },
    }),
    { callbackCalls: [[]] },
  ],
  searchFriends: [
    () => rivals.searchFriends(stranger(0).teamName),
    () => ({
      state: { 'socialReducer.searchFriendsList.0.id': stranger(0).id },
    }),
    {},
  ],
  emptySearchFriends: [
    () => rivals.emptySearchFriends(),
    { state: { 'socialReducer.searchFriendsList': [] } },
  ],
  getRivalLeaderboard: [
    () => rivals.getRivalLeaderboard(token),
    { state: { 'socialReducer.rivalLeaderboardList.points': nonEmptyList } },
    {},
  ],
  contactCheck: [
    () =>
      rivals.contactCheck(
        [{ mobile_number: '+91 90000 00002' }, { mobile_number: '9876500000' }],
        callbackMock,
      ),
    {
      callbackCalls: [[expect.objectContaining({ status: 200 })]],
      state: {
        'socialReducer.contactExistingUsers.0.name': 'FreshGuard',
        'socialReducer.contactNotExistingUsers.0.mobile_number': '9876500000',
      },
    },
    { callbackCalls: [[false]] },
  ],
  contactList: [
    () => rivals.contactList([{ contact_name: 'Ravi' }]),
    { state: { 'socialReducer.contactList.0.contact_name': 'Ravi' } },
  ],
  ContactPermission: [
    () => rivals.ContactPermission(true),
    { state: { 'socialReducer.contactPermission': true } },
  ],
  getLeagueInvites: [
    () => rivals.getLeagueInvites(),
    () => ({ state: { [`socialReducer.getLeagueInvites.${friend().id}`]: nonEmptyList } }),
    {},
  ],
  getMutualLeagueInvites: [
    () => rivals.getMutualLeagueInvites(friend().id),
    { state: { 'socialReducer.getMutualLeagueInvites': nonEmptyList } },
    {},
  ],
  sendLeagueInvitation: [
    () => rivals.sendLeagueInvitation([friend().id], club(), league().record.id, true, false),
    { success: ['League Invitation', expect.any(String) as string] },
    {
      failure: [
        'League Invitation Failed',
        'It may have been sent. Check your chats before you try again.',
      ],
    },
  ],
  getClubLeagueInvites: [
    () => rivals.getClubLeagueInvites(club()),
    { state: { 'socialReducer.getClubLeagueInvites.invitedLeagues': nonEmptyList } },
    {},
  ],
  getAllNotification: [() => rivals.getAllNotification(), { dispatched: [] }, {}],
});

test('unread notifications are stored for the dots in the tab bar', async () => {
  for (const [body, value] of [
    [[{ read: true }, { read: false }], true],
    [[], false],
  ] as const) {
    sandbox.interference.add({ path: '/user/social/notification', status: 200, body });
    await store.dispatch(rivals.getAllNotification());
    expect(storage.values.get('unReadNotifications')).toBe(JSON.stringify({ value }));
  }
});

test.each<[string, rivals.RivalsOptions, string]>([
  ['a page', { offset: 50, limit: 50 }, '?offset=50&limit=50'],
  ['all rivals', { offset: 0, limit: 0 }, ''],
  ['the rivals of another user', { userId: 42 }, '?user_id=42'],
  [
    'a page of the rivals of another user',
    { userId: 42, offset: 0, limit: 50 },
    '?user_id=42&offset=0&limit=50',
  ],
  ['new users', { newUsers: true }, '?newusers=true'],
])('the query for %s is right', async (_what, options, query) => {
  const requestedUser = await requestsDuring(sandbox, () =>
    store.dispatch(rivals.getAllFriendsList(options)),
  );
  expect(requestedUser).toEqual([`/user/social/friends${query}`]);
});

test.each([null, {}, []])('a response of %j means that the user has no rivals', async (body) => {
  const onList = jest.fn();
  sandbox.interference.add({ path: '/user/social/friends', status: 200, body });
  await store.dispatch(rivals.getAllFriendsList({}, onList));
  expect(onList).toHaveBeenCalledWith([]);
});

test('a late response does not replace the challenges of the current rival', async () => {
  const path = '/user/social/get-mutual-league-invites';
  sandbox.interference.add({ path, status: 200, body: [{ id: 1 }], delay: 200 });
  sandbox.interference.add({ path, status: 200, body: [{ id: 2 }] });
  await Promise.all([1, 2].map((id) => store.dispatch(rivals.getMutualLeagueInvites(id))));
  expect(store.getState().socialReducer.getMutualLeagueInvites).toEqual([{ id: 2 }]);
});

test('a change of a rivalry is shown even if the profile cannot be loaded', async () => {
  const { from } = getRivals().requestsTo(me())[0]!;
  const status = () => store.getState().socialReducer.friendsProfile[from.id]?.friend_status;
  await store.dispatch(rivals.getFriendsProfile(from.id));
  const path = '/user/social/profile';
  sandbox.interference.add({ path, status: 503, times: Infinity });
  await store.dispatch(
    rivals.updateFriendStatus({ id: from.id, status: 'Accepted', ...notificationData }),
  );
  expect(status()).toBe('Accepted');
  await store.dispatch(rivals.unFriendRival(from.id));
  expect(status()).toBeNull();
  sandbox.interference.clear();
});

test('a change of a rivalry succeeds if only the response got lost', async () => {
  const { from } = getRivals().requestsTo(me())[0]!;
  const path = '/user/social/';
  store.dispatch(hideToast);
  sandbox.interference.add({ path, method: 'PUT', lost: true });
  await store.dispatch(
    rivals.updateFriendStatus({ id: from.id, status: 'Accepted', ...notificationData }),
  );
  expect(getRivals().areRivals(me(), from)).toBe(true);
  expect(store.getState().commonReducer.showErrorMessage).toBe(false);
  sandbox.interference.add({ path, method: 'POST', lost: true });
  await store.dispatch(rivals.unFriendRival(from.id));
  expect(store.getState().commonReducer.errorMessage).toMatchObject({ isSuccess: true });
  sandbox.interference.add({ path, method: 'POST', lost: true });
  const request = { id: from.id, senderId: '1', ...notificationData };
  expect(await store.dispatch(rivals.sendFriendRequest(request))).toBe(true);
});

test('removing a rival who has already removed the user succeeds', async () => {
  const other = friend();
  const isRival = () => store.getState().socialReducer.friendsProfile[other.id]?.is_friend;
  await store.dispatch(rivals.getFriendsProfile(other.id));
  expect(isRival()).toBe(true);
  getRivals().removeRival(other, me());
  await store.dispatch(rivals.unFriendRival(other.id));
  expect(isRival()).toBe(false);
});
