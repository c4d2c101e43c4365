/*
 * Checks the chat list of the Alerts screen, which merges private rooms, club chats, rival
 * requests and challenges. The room requests are mocked, while the action creators write fixed
 * answers to the real store, so the list and the unread count are computed by the app's code. By
 * default there is a request from user 9 and an unread chat of club 5; each test adds its own
 * private rooms. Tests about time use fake timers and restore the real ones at the end.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { network } from '../../../test/platform/network';
import { type Actions, actions } from '../../api';
import { getClubRoom, getUserWithRooms } from '../../api/chat/rooms';
import * as t from '../../core/actionTypes';
import type { ChatListEntry } from '../../core/records/social';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/chat/rooms', () => ({ getUserWithRooms: jest.fn(), getClubRoom: jest.fn() }));
const getRoomsMock = jest.mocked(getUserWithRooms);
const getClubRoomMock = jest.mocked(getClubRoom);

/**
 * Takes minutes with two digits, as smaller ones would not give a valid date.
 */
const at = (minute: number) => `2026-05-01T10:${minute}:00.000Z`;
/**
 * A room between user 1, who is signed in, and `userId`, who also wrote the last message. `unread`
 * applies to user 1 only.
 */
const room = (userId: number, content: string, minute: number, unread = 0): ChatListEntry => ({
  chatId: `1_${userId}`,
  participants: [
    { userId: 1, unread },
    { userId, unread: 0 },
  ],
  getUserDetails: [{ userId, teamName: `Team ${userId}`, xp: 3 }],
  getAllrecentMessages: { id: content, content, createdAt: at(minute), senderId: userId },
});
const mockRooms = (...rooms: ChatListEntry[]) =>
  getRoomsMock.mockResolvedValue({ id: 'me', getPrivateRooms: rooms });

const { setChatList, setClubChatList, unreadChats } = actions;
const { getFriendsList, ...creators }: Partial<Actions> = {
  setChatList,
  setClubChatList,
  unreadChats,
  getFriendsList: async () => {
    // No status is given, and the list shows this entry as a request to become a rival.
    store.dispatch({
      type: t.GET_FRIENDS_LIST,
      getFriendsList: [{ user_id: 9, team_name: 'Team 9', updatedAt: at(50) }],
    });
    return true;
  },
  getLeagueInvites: async () => true,
  userClubInvites: async () => true,
  userClub: async () => {
    // This membership brings the club's chat into the list, with the room that `getClubRoomMock`
    // returns.
    store.dispatch({ type: t.USER_CLUB, userClub: [{ id: 5, club_name: 'Owls' }] });
    return true;
  },
};
const open = (overrides: Partial<Actions> = {}) =>
  openScreen('Alerts', { user: { id: 1 }, actions: { ...creators, getFriendsList, ...overrides } });
const unread = () => store.getState().socialReducer.unreadChats;
const press = (label: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(label));
  });
const comeBack = () => act(async () => NavigationService.goBack());

beforeEach(() => {
  getClubRoomMock.mockResolvedValue(room(5, 'Ojas: Well played', 40, 3));
});

test('opening a chat lowers the number of unread chats', async () => {
  mockRooms(room(7, 'Are you in?', 30, 4), room(8, 'Always.', 20));
  await open();
  // Counts chats, not messages: the room with user 7, the club and the rival request. The room
  // with user 8 has nothing unread.
  expect(unread()).toBe(3);
  await press('Are you in?');
  expect(currentRoute()).toMatchObject({
    name: 'OtherUserProfile',
    params: { user_id: 7, src: 'chat', friendDetails: { friendId: 7, teamName: 'Team 7', xp: 3 } },
  });
  expect(unread()).toBe(2);
  // The server now reports the room as read too, so the reload on return does not count it again.
  mockRooms(room(7, 'Are you in?', 30), room(8, 'Always.', 20));
  await comeBack();
  await press('Ojas: Well played');
  expect(currentRoute()).toMatchObject({ name: 'ClubDetail', params: { clubId: 5 } });
  // What remains is the rival request.
  expect(unread()).toBe(1);
});

test('an answered rival request disappears immediately, even if the server is slow', async () => {
  mockRooms(room(8, 'Always.', 20));
  await open();
  await press('Wants to be Your Rival! 😎');
  // The club and the request. Unlike a chat, a request still counts after it was opened.
  expect(unread()).toBe(2);
  act(() => void store.dispatch({ type: t.FRIENDS_STATUS, friend_id: 9, status: 'Accepted' }));
  // From here on, the friends fail to load and the rooms never arrive. The list can only be right
  // on return if it uses the status in the store.
  Object.assign(actions, { getFriendsList: async () => false });
  getRoomsMock.mockReturnValue(new Promise(() => {}));
  await comeBack();
  expect(screen.queryByText('Team 9')).toBeNull();
  screen.getByText('Always.');
});

test('the chat list loads immediately after the connection returns', async () => {
  getRoomsMock.mockRejectedValue(new Error('No connection'));
  await open({ getFriendsList: async () => false });
  // A failed request must not look like an empty list.
  expect(screen.queryByText(/No messages/)).toBeNull();
  // The connection has to be lost first, so that the next report is a change.
  await act(async () => network.report(false));
  mockRooms(room(8, 'Always.', 20));
  await act(async () => network.report(true));
  screen.getByText('Always.');
});

test('a user is shown as online until a day after the last activity', async () => {
  // The clock starts at the moment of the user's last activity.
  jest.useFakeTimers({ now: Date.parse(at(30)) });
  const [user] = room(7, 'Are you in?', 30).getUserDetails!;
  mockRooms({ ...room(7, 'Are you in?', 30), getUserDetails: [{ ...user, lastActive: at(30) }] });
  await open({ getFriendsList: async () => true });
  screen.getByText('Online');
  act(() => app.enter('background'));
  // Moves the clock by 25 hours, just over the limit of a day, without running timers. The list
  // must notice it when the app becomes active again.
  jest.setSystemTime(Date.now() + 25 * 60 * 60 * 1000);
  await act(async () => app.enter('active'));
  screen.getByText('Are you in?');
  expect(screen.queryByText('Online')).toBeNull();
  jest.useRealTimers();
});

test('a challenge to the club appears while the list stays open', async () => {
  jest.useFakeTimers();
  mockRooms(room(8, 'Always.', 20));
  // The creator dispatches this same object each time, so replacing its leagues below changes the
  // next answer. The first answer is an invitation without any details.
  const getClubLeagueInvites = { invitedLeagues: [{}] };
  await open({
    getClubLeagueInvites: async () => {
      store.dispatch({ type: t.GET_CLUB_LEAGUE_INVITES, getClubLeagueInvites });
      return true;
    },
  });
  screen.getByText('Ojas: Well played');
  const challenge = { team_name: 'Ravi', match_name: 'A vs B', last_invited_at: at(55) };
  getClubLeagueInvites.invitedLeagues = [challenge];
  // Nothing is pressed and the screen is not left, so only a timer of the list can fetch the
  // challenge.
  await act(() => jest.advanceTimersByTimeAsync(45_000));
  screen.getByText('Ravi: Beat me in A vs B?');
  jest.useRealTimers();
});

test.each([
  'getFriendsList',
  'getLeagueInvites',
  'userClubInvites',
  'getAllFriendsList',
  'userClub',
] as const)('only %s is requested again after it fails', async (creator) => {
  jest.useFakeTimers();
  mockRooms(room(8, 'Always.', 20));
  // Fails on the first call and succeeds on all later ones.
  const failing = jest.fn(async () => true).mockResolvedValueOnce(false);
  const others = { getFriendsList: jest.fn(async () => true), getAllFriendsList: async () => true };
  // The failing creator comes last, so it also replaces the mock of the same name.
  await open({ ...others, [creator]: failing });
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  // Exactly two calls: the failure and one repetition. After the success, no further request may
  // follow within these 20 seconds.
  expect(failing).toHaveBeenCalledTimes(2);
  // The successful request is not repeated along with the failed one. If `getFriendsList` is the
  // failing one, this mock was replaced and has no calls to count.
  if (creator !== 'getFriendsList') expect(others.getFriendsList).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
