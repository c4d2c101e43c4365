import type { Club } from '../../sandbox/social/clubs';
import type { User } from '../../sandbox/users/users';
import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
  type Effect,
} from '../../test/actionCreators';
import { store } from '../core/store';
import * as clubs from './clubs';

const { sandbox, me } = setUpSignedInUser();
const clubStore = () => sandbox.world.social.clubs;
const ownClub = () => clubStore().of(me())!;
const otherClub = () =>
  clubStore()
    .all()
    .find((club) => club !== ownClub())!;
const userWithoutClub = (index: number): User =>
  sandbox.world.users
    .all()
    .filter((user) => user.xp > 0 && !clubStore().of(user))
    .at(index)!;
const serverError = (...callbackCalls: unknown[][]): Effect => ({
  callbackCalls,
  failure: ['Request to join club', 'Internal server error.'],
});
const refused = { callbackCalls: [[false]] };
const responded = [[expect.objectContaining({ status: 200 })]];
const talk = () => ({ userId: me().id, clubId: ownClub().id });
let guest: User;

beforeAll(() => {
  const club = ownClub();
  club.captain = me();
  club.needsApproval = true;
  guest = userWithoutClub(-1);
  club.requests.clear();
  club.requests.add(guest);
});

beforeAll(() => {
  ownClub().voiceRoom = null;
});

const newClub: clubs.NewClub = {
  club_name: 'Newcomers',
  description: 'We start',
  permission: 0,
  file_name: '',
  is_base64: false,
  dp: 'club.png',
};

testActionCreators<typeof clubs>(sandbox, {
  getAllClubs: [
    () => clubs.getAllClubs(),
    () => ({ state: { 'socialReducer.clubList.length': clubStore().all().length } }),
    {},
  ],
  searchedClub: [
    () => clubs.searchedClub(ownClub().name),
    () => ({ state: { 'socialReducer.searchedClub.0.id': ownClub().id } }),
    {},
  ],
  clubDetails: [
    () => clubs.clubDetails(otherClub().id, callbackMock),
    () => ({
      callbackCalls: [[nonEmptyList]],
      state: { 'socialReducer.clubDetails.id': otherClub().id },
    }),
    {},
  ],
  userClub: [
    () => clubs.userClub(callbackMock),
    () => ({
      callbackCalls: [[expect.objectContaining({ id: ownClub().id })]],
      state: { 'socialReducer.userClub.0.id': ownClub().id },
    }),
    { callbackCalls: [[undefined]] },
  ],
  getPendingClubRequest: [
    () => clubs.getPendingClubRequest(ownClub().id),
    () => ({ state: { 'socialReducer.clubJoinRequest.0.id': guest.id } }),
    {},
  ],
  acceptOrRejectRequest: [
    () => clubs.acceptOrRejectRequest('approved', guest.id, ownClub().id),
    {},
    serverError(),
  ],
  clubKick: [
    () => clubs.clubKick(ownClub().id, [guest.id]),
    {
      success: ['Member removed', 'Now go & invite your rivals to the club.'],
    },
    { failure: ['Kick Members', 'Check the member list, then try again.'] },
  ],
  clubInvite: [
    () =>
      clubs.clubInvite({
        club_id: ownClub().id,
        user_ids: [guest.id],
        clubname: ownClub().name,
        largeIcon: '',
      }),
    {
      success: ['Invites sent successfully 📧', 'Now wait for them to join your club.'],
    },
    serverError(),
  ],
  checkClubName: [
    () => clubs.checkClubName('Newcomers', callbackMock),
    { callbackCalls: [[{ available: true }], [200]] },
    { callbackCalls: [] },
  ],
  editClub: [
    () => clubs.editClub({ club_id: ownClub().id, description: 'We play' }),
    {
      success: ['Club edited successfully! 👍🏻', 'Go ahead and let your members know.'],
    },
    {
      failure: ['Edit Club', 'It may have worked. Check the club before you try again.'],
    },
  ],
  getClubleader: [
    () => clubs.getClubleader(sandbox.world.matches.matches[0]!.id, callbackMock),
    { callbackCalls: [[expect.anything()]] },
    {},
  ],
  getClubBattle: [
    () =>
      clubs.getClubBattle(
        ownClub().id,
        otherClub().id,
        sandbox.world.matches.matches[0]!.id,
        callbackMock,
      ),
    {
      callbackCalls: [
        [expect.objectContaining({ clubRank: expect.anything(), clubUsers: nonEmptyList })],
      ],
    },
    {},
  ],
  getClubtalkToken: [
    () =>
      clubs.getClubtalkToken({ user_id: me().id, channel: `${ownClub().id}_club` }, callbackMock),
    { callbackCalls: responded },
    refused,
  ],
  getClubtalkJoin: [
    () => clubs.getClubtalkJoin({ ...talk(), club: true, clubName: ownClub().name, largeIcon: '' }),
    {},
    {},
  ],
  getClubtalkUsers: [
    () => clubs.getClubtalkUsers(ownClub().id, callbackMock),
    () => ({
      callbackCalls: responded,
      state: {
        'socialReducer.clubTalkMembers.createdBy': me().id,
        'socialReducer.presentClubTalk': true,
      },
    }),
    refused,
  ],
  getClubtalkLeave: [
    () => clubs.getClubtalkLeave({ ...talk(), userId: [me().id] }),
    { success: ['Club talk ended!', "That was a great talk, let's play now!"] },
    {},
  ],
  leaveClub: [
    () => clubs.leaveClub(ownClub().id, me().id, 'chat-1'),
    {
      success: ['You left this club.😓', 'Club members will miss you or maybe not.'],
      state: { 'socialReducer.clubDetails': {}, 'socialReducer.presentClubTalk': false },
    },
    serverError(),
  ],
  userClubInvites: [
    () => {
      clubStore().all()[0]!.invited.set(me(), sandbox.world.now());
      return clubs.userClubInvites(callbackMock);
    },
    { callbackCalls: [[nonEmptyList]], state: { 'socialReducer.userClubInvites': nonEmptyList } },
    {},
  ],
  userAcceptOrRejectRequest: [
    () => clubs.userAcceptOrRejectRequest('approved', me().id, clubStore().all()[0]!.id),
    () => ({
      state: {
        'socialReducer.userClub.0.id': clubStore().all()[0]!.id,
        'socialReducer.userClubInvites': [],
      },
    }),
    serverError(),
  ],
  requestToJoinClub: [
    () => {
      const club = clubStore().of(me());
      if (club) clubStore().removeMember(club, me());
      clubStore().all()[0]!.needsApproval = true;
      return clubs.requestToJoinClub(clubStore().all()[0]!.id, me().id, me().photo, true);
    },
    {
      success: ['Request sent successfully!', "soon you'll be a part of this club "],
    },
    serverError(),
  ],
  createClub: [
    () => clubs.createClub(newClub, callbackMock),
    {
      callbackCalls: [[200, expect.objectContaining({ club_name: 'Newcomers' })]],
      success: ['Create Club', 'Club created Successfully.'],
      state: { 'socialReducer.clubDetails.club_name': 'Newcomers' },
    },
    serverError([500, {}]),
  ],
  errorAgora: [
    () => clubs.errorAgora({}, 'Error'),
    { failure: ['Club Talk failed', 'Something went wrong pls try again later!!'] },
  ],
  joinSucceedAgora: [
    () => clubs.joinSucceedAgora([7]),
    { state: { 'socialReducer.joinSucceedAgora': [7] } },
  ],
  audioAgora: [() => clubs.audioAgora(true), { state: { 'socialReducer.audioAgora': true } }],
  loadingClubTalk: [
    () => clubs.loadingClubTalk(true),
    { state: { 'socialReducer.loadingClubTalk': true } },
  ],
  notifeeInstance: [
    () => clubs.notifeeInstance({ notificationId: 'n1' }),
    { state: { 'socialReducer.notifeeInstance.notificationId': 'n1' } },
  ],
});

const invite = () => clubs.clubInvite({ club_id: 1, user_ids: [2] });
const edit = () => clubs.editClub({ club_id: 1 });
test.each([
  [invite, 200, { message: 'user is member in another group' }, 'Club Invite'],
  [invite, 403, { message: 'Only the captain may do this.' }, 'Invite to club'],
  [edit, 409, { message: 'This name is taken.' }, 'Club name already taken! 🙄'],
])('a refusal shows the message of the server', async (call, status, body, title) => {
  sandbox.interference.add({ path: '/user/clubs/', status, body });
  expect(await store.dispatch(call())).toBe(false);
  const toast = { title, description: body.message };
  expect(store.getState().commonReducer.errorMessage).toEqual(toast);
});

test('removed members are confirmed even without a message of the server', async () => {
  sandbox.interference.add({ path: '/user/clubs/kick-player', status: 200 });
  expect(await store.dispatch(clubs.clubKick(1, [2]))).toBe(true);
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Member removed',
    isSuccess: true,
  });
});

test('a club is deleted only if "not found" has a reason', async () => {
  const load = (body: object) => {
    sandbox.interference.add({ path: '/user/clubs/club-detail', status: 404, body });
    return store.dispatch(clubs.clubDetails(ownClub().id));
  };
  expect(await load({})).toBe(false);
  expect(await load({ message: 'No such club' })).toBe(true);
  expect(store.getState().socialReducer.clubDetails).toEqual({ id: ownClub().id });
});

test.each([403, 504])(
  'a user who leaves a club reads that it may have worked after status %i',
  async (status) => {
    sandbox.interference.add({ path: '/user/clubs/leave', status });
    expect(await store.dispatch(clubs.leaveClub(1, me().id, ''))).toBe(false);
    expect(store.getState().commonReducer.errorMessage).toMatchObject({
      title: 'Request to leave club',
      description: expect.stringMatching(/^It may have worked/),
    });
  },
);

test('a new club is shown as created even if the response gets lost', async () => {
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/user/clubs', method: 'POST', lost: true });
  const founded = { id: 77, club_name: newClub.club_name };
  sandbox.interference.add({ path: '/user/clubs/details', status: 200, body: [founded] });
  await store.dispatch(clubs.createClub(newClub, callbackMock));
  expect(callbackMock.mock.calls).toEqual([[200, founded]]);
  expect(store.getState().commonReducer.errorMessage).toMatchObject({ isSuccess: true });
});

test('a late response does not replace the club that the user is viewing', async () => {
  const load = ({ id }: { id: number }) =>
    Promise.all([
      store.dispatch(clubs.clubDetails(id)),
      store.dispatch(clubs.getClubtalkUsers(id)),
    ]);
  for (const path of ['/user/clubs/club-detail', '/user/clubs/get-clubtalk-users']) {
    sandbox.interference.add({ path, delay: 200 });
  }
  ownClub().voiceRoom = { by: me(), users: new Set([me()]), muted: new Set() };
  const late = load(otherClub());
  await Promise.all([load(ownClub()), late]);
  const { clubDetails, clubTalkMembers } = store.getState().socialReducer;
  expect([clubDetails.id, clubTalkMembers.createdBy]).toEqual([ownClub().id, me().id]);
});

test('the join requests of a club are not shown for the next club', async () => {
  const path = '/user/clubs/club-invites';
  sandbox.interference.add({ path, status: 200, body: [{ id: me().id }] });
  sandbox.interference.add({ path, status: 500 });
  await store.dispatch(clubs.getPendingClubRequest(ownClub().id));
  expect(store.getState().socialReducer.clubJoinRequest).toHaveLength(1);
  await store.dispatch(clubs.getPendingClubRequest(otherClub().id));
  expect(store.getState().socialReducer.clubJoinRequest).toEqual([]);
});

/** Returns a club that the user can join. */
function leaveOwnClub(): Club {
  if (ownClub()) clubStore().removeMember(ownClub(), me());
  return clubStore().all()[0]!;
}

test.each<[string, (club: Club) => unknown]>([
  ['leaves', ({ id }) => store.dispatch(clubs.leaveClub(id, me().id, ''))],
  [
    'was removed',
    (club) => {
      clubStore().removeMember(club, me());
      return store.dispatch(clubs.clubDetails(club.id));
    },
  ],
])('a user who %s has no club, even if "not found" has no reason', async (_case, leave) => {
  const club = leaveOwnClub();
  clubStore().addMember(club, me());
  await store.dispatch(clubs.userClub());
  expect(store.getState().socialReducer.userClub).toHaveLength(1);

  sandbox.interference.add({ path: '/user/clubs/details', status: 404 });
  await leave(club);
  await store.dispatch(clubs.userClub());
  expect(store.getState().socialReducer.userClub).toEqual([]);
});

test('a new member keeps the club if a gateway sends "not found"', async () => {
  const club = leaveOwnClub();
  await store.dispatch(clubs.clubDetails(club.id));
  clubStore().addMember(club, me());
  await store.dispatch(clubs.userClub());
  sandbox.interference.add({ path: '/user/clubs/details', status: 404 });
  await store.dispatch(clubs.userClub());
  expect(store.getState().socialReducer.userClub).toHaveLength(1);
});

test('answered requests and invitations disappear, even if "not found" has no reason', async () => {
  const club = leaveOwnClub();
  club.captain = me();
  club.requests.add(guest);
  club.invited.set(me(), sandbox.world.now());
  await store.dispatch(clubs.getPendingClubRequest(club.id));
  await store.dispatch(clubs.userClubInvites());

  sandbox.interference.add({ path: '/user/clubs/', method: 'GET', status: 404, times: Infinity });
  await store.dispatch(clubs.acceptOrRejectRequest('rejected', guest.id, club.id));
  await store.dispatch(clubs.userAcceptOrRejectRequest('rejected', me().id, club.id));
  sandbox.interference.clear();
  const { clubJoinRequest, userClubInvites } = store.getState().socialReducer;
  expect([clubJoinRequest, userClubInvites]).toEqual([[], []]);
});
