import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testCreators,
  type Effect,
} from '../../test/creators';
import type { User } from '../../sandbox/users/users';
import { store } from '../core/store';
import * as clubs from './clubs';

const { sandbox, me } = setUpSignedInUser();
const all = () => sandbox.world.social.clubs;
const own = () => all().of(me())!;
const other = () =>
  all()
    .all()
    .find((club) => club !== own())!;
const single = (at: number): User =>
  sandbox.world.users
    .all()
    .filter((user) => user.xp > 0 && !all().of(user))
    .at(at)!;
const broken = (...replies: unknown[][]): Effect => ({
  replies,
  failure: ['Request to join club', 'Internal server error.'],
});
const refused = { replies: [[false]] };
const answered = [[expect.objectContaining({ status: 200 })]];
const talk = () => ({ userId: me().id, clubId: own().id });
let guest: User;

beforeAll(() => {
  const mine = own();
  mine.captain = me();
  mine.needsApproval = true;
  guest = single(-1);
  mine.requests.clear();
  mine.requests.add(guest);
});

beforeAll(() => {
  own().voiceRoom = null;
});

const plan: clubs.NewClub = {
  club_name: 'Newcomers',
  description: 'We start',
  permission: 0,
  file_name: '',
  is_base64: false,
  dp: 'club.png',
};

testCreators<typeof clubs>(sandbox, {
  getAllClubs: [
    () => clubs.getAllClubs(),
    () => ({ holds: { 'socialReducer.clubList.length': all().all().length } }),
    {},
  ],
  searchedClub: [
    () => clubs.searchedClub(own().name),
    () => ({ holds: { 'socialReducer.searchedClub.0.id': own().id } }),
    {},
  ],
  clubDetails: [
    () => clubs.clubDetails(other().id, callbackMock),
    () => ({ replies: [[nonEmptyList]], holds: { 'socialReducer.clubDetails.id': other().id } }),
    {},
  ],
  userClub: [
    () => clubs.userClub(callbackMock),
    () => ({
      replies: [[expect.objectContaining({ id: own().id })]],
      holds: { 'socialReducer.userClub.0.id': own().id },
    }),
    { replies: [[undefined]] },
  ],
  getPendingClubRequest: [
    () => clubs.getPendingClubRequest(own().id),
    () => ({ holds: { 'socialReducer.clubJoinRequest.0.id': guest.id } }),
    {},
  ],
  acceptOrRejectRequest: [
    () => clubs.acceptOrRejectRequest('approved', guest.id, own().id),
    {},
    broken(),
  ],
  clubKick: [
    () => clubs.clubKick(own().id, [guest.id]),
    {
      success: ['Member removed', 'Now go & invite your rivals to the club.'],
    },
    { failure: ['Kick Members', 'Check the member list, then try again.'] },
  ],
  clubInvite: [
    () =>
      clubs.clubInvite({
        club_id: own().id,
        user_ids: [guest.id],
        clubname: own().name,
        largeIcon: '',
      }),
    {
      success: ['Invites sent successfully 📧', 'Now wait for them to join your club.'],
    },
    broken(),
  ],
  checkClubName: [
    () => clubs.checkClubName('Newcomers', callbackMock),
    { replies: [[{ available: true }], [200]] },
    { replies: [] },
  ],
  editClub: [
    () => clubs.editClub({ club_id: own().id, description: 'We play' }),
    {
      success: ['Club edited successfully! 👍🏻', 'Go ahead and let your members know.'],
    },
    {
      failure: ['Edit Club', 'It may have worked. Check the club before you try again.'],
    },
  ],
  getClubleader: [
    () => clubs.getClubleader(sandbox.world.matches.matches[0]!.id, callbackMock),
    { replies: [[expect.anything()]] },
    {},
  ],
  getClubBattle: [
    () =>
      clubs.getClubBattle(own().id, other().id, sandbox.world.matches.matches[0]!.id, callbackMock),
    {
      replies: [
        [expect.objectContaining({ clubRank: expect.anything(), clubUsers: nonEmptyList })],
      ],
    },
    {},
  ],
  getClubtalkToken: [
    () => clubs.getClubtalkToken({ user_id: me().id, channel: `${own().id}_club` }, callbackMock),
    { replies: answered },
    refused,
  ],
  getClubtalkJoin: [
    () => clubs.getClubtalkJoin({ ...talk(), club: true, clubName: own().name, largeIcon: '' }),
    {},
    {},
  ],
  getClubtalkUsers: [
    () => clubs.getClubtalkUsers(own().id, callbackMock),
    () => ({
      replies: answered,
      holds: {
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
    () => clubs.leaveClub(own().id, me().id, 'chat-1'),
    {
      success: ['You left this club.😓', 'Club members will miss you or maybe not.'],
      holds: { 'socialReducer.clubDetails': {}, 'socialReducer.presentClubTalk': false },
    },
    broken(),
  ],
  userClubInvites: [
    () => {
      all().all()[0]!.invited.set(me(), sandbox.world.now());
      return clubs.userClubInvites(callbackMock);
    },
    { replies: [[nonEmptyList]], holds: { 'socialReducer.userClubInvites': nonEmptyList } },
    {},
  ],
  userAcceptOrRejectRequest: [
    () => clubs.userAcceptOrRejectRequest('approved', me().id, all().all()[0]!.id),
    () => ({
      holds: {
        'socialReducer.userClub.0.id': all().all()[0]!.id,
        'socialReducer.userClubInvites': [],
      },
    }),
    broken(),
  ],
  requestToJoinClub: [
    () => {
      const club = all().of(me());
      if (club) all().removeMember(club, me());
      all().all()[0]!.needsApproval = true;
      return clubs.requestToJoinClub(all().all()[0]!.id, me().id, me().photo, true);
    },
    {
      success: ['Request sent successfully!', "soon you'll be a part of this club "],
    },
    broken(),
  ],
  createClub: [
    () => clubs.createClub(plan, callbackMock),
    {
      replies: [[200, expect.objectContaining({ club_name: 'Newcomers' })]],
      success: ['Create Club', 'Club created Successfully.'],
      holds: { 'socialReducer.clubDetails.club_name': 'Newcomers' },
    },
    broken([500, {}]),
  ],
  errorAgora: [
    () => clubs.errorAgora({}, 'Error'),
    { failure: ['Club Talk failed', 'Something went wrong pls try again later!!'] },
  ],
  joinSucceedAgora: [
    () => clubs.joinSucceedAgora([7]),
    { holds: { 'socialReducer.joinSucceedAgora': [7] } },
  ],
  audioAgora: [() => clubs.audioAgora(true), { holds: { 'socialReducer.audioAgora': true } }],
  loadingClubTalk: [
    () => clubs.loadingClubTalk(true),
    { holds: { 'socialReducer.loadingClubTalk': true } },
  ],
  notifeeInstance: [
    () => clubs.notifeeInstance({ notificationId: 'n1' }),
    { holds: { 'socialReducer.notifeeInstance.notificationId': 'n1' } },
  ],
});

const invite = () => clubs.clubInvite({ club_id: 1, user_ids: [2] });
const edit = () => clubs.editClub({ club_id: 1 });
test.each([
  [invite, 200, { message: 'user is member in another group' }, 'Club Invite'],
  [invite, 403, { message: 'Only the captain may do this.' }, 'Invite to club'],
  [edit, 409, { message: 'This name is taken.' }, 'Club name already taken! 🙄'],
])('a refusal is told in the words of the server', async (call, status, body, title) => {
  sandbox.interference.add({ path: '/user/clubs/', status, body });
  expect(await store.dispatch(call())).toBe(false);
  const toast = { title, description: body.message };
  expect(store.getState().commonReducer.errorMessage).toEqual(toast);
});

test('members are told as removed if the server confirms without words', async () => {
  sandbox.interference.add({ path: '/user/clubs/kick-player', status: 200 });
  expect(await store.dispatch(clubs.clubKick(1, [2]))).toBe(true);
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Member removed',
    isSuccess: true,
  });
});

test('only "not found" with a reason says that a club is deleted', async () => {
  const ask = (body: object) => {
    sandbox.interference.add({ path: '/user/clubs/club-detail', status: 404, body });
    return store.dispatch(clubs.clubDetails(own().id));
  };
  expect(await ask({})).toBe(false);
  expect(await ask({ message: 'No such club' })).toBe(true);
  expect(store.getState().socialReducer.clubDetails).toEqual({ id: own().id });
});

test.each([403, 504])('who leaves his club is told of no answer, as of a %i', async (status) => {
  sandbox.interference.add({ path: '/user/clubs/leave', status });
  expect(await store.dispatch(clubs.leaveClub(1, me().id, ''))).toBe(false);
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Request to leave club',
    description: expect.stringMatching(/^It may have worked/),
  });
});

test('a club whose founding was not answered is there all the same, and not told as failed', async () => {
  callbackMock.mockClear();
  sandbox.interference.add({ path: '/user/clubs', method: 'POST', lost: true });
  const founded = { id: 77, club_name: plan.club_name };
  sandbox.interference.add({ path: '/user/clubs/details', status: 200, body: [founded] });
  await store.dispatch(clubs.createClub(plan, callbackMock));
  expect(callbackMock.mock.calls).toEqual([[200, founded]]);
  expect(store.getState().commonReducer.errorMessage).toMatchObject({ isSuccess: true });
});

test('late answers do not put an earlier club in the place of the one that is looked at', async () => {
  const ask = ({ id }: { id: number }) =>
    Promise.all([
      store.dispatch(clubs.clubDetails(id)),
      store.dispatch(clubs.getClubtalkUsers(id)),
    ]);
  for (const path of ['/user/clubs/club-detail', '/user/clubs/get-clubtalk-users']) {
    sandbox.interference.add({ path, delay: 200 });
  }
  own().voiceRoom = { by: me(), users: new Set([me()]), muted: new Set() };
  const late = ask(other());
  await Promise.all([ask(own()), late]);
  const { clubDetails, clubTalkMembers } = store.getState().socialReducer;
  expect([clubDetails.id, clubTalkMembers.createdBy]).toEqual([own().id, me().id]);
});

test('who has asked to join one club has not asked the next, though that does not answer', async () => {
  const path = '/user/clubs/club-invites';
  sandbox.interference.add({ path, status: 200, body: [{ id: me().id }] });
  sandbox.interference.add({ path, status: 500 });
  await store.dispatch(clubs.getPendingClubRequest(own().id));
  expect(store.getState().socialReducer.clubJoinRequest).toHaveLength(1);
  await store.dispatch(clubs.getPendingClubRequest(other().id));
  expect(store.getState().socialReducer.clubJoinRequest).toEqual([]);
});
