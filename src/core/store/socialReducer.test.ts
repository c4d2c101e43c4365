import * as t from '../actionTypes';
import type { Action } from './actions';
import { socialReducer, type SocialState } from './socialReducer';

const initial = socialReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): SocialState => actions.reduce(socialReducer, initial);

const rivals = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index }));

test.each<[string, Action, number, boolean]>([
  [
    'another page that overlaps with the last one',
    { type: t.ALL_FRIENDS_LIST, oldList: rivals(0, 50), allFriendsList: rivals(48, 22) },
    70,
    true,
  ],
  [
    'a full first page',
    { type: t.ALL_FRIENDS_LIST, oldList: false, allFriendsList: rivals(0, 50) },
    50,
    true,
  ],
  ['an empty page', { type: t.ALL_FRIENDS_LIST, oldList: rivals(0, 50) }, 50, false],
])('the list of rivals is complete after %s', (_what, action, length, mayHaveMore) => {
  const newcomers: Action = { type: t.ALL_FRIENDS_LIST, newUserList: rivals(900, 1) };
  expect(after(newcomers).newUserList).toHaveLength(1);
  const state = after(newcomers, action);
  expect(state.allFriendsList.map(({ id }) => id)).toEqual([...Array(length).keys()]);
  expect(state).toMatchObject({
    ScrollCompleted: mayHaveMore,
    friendsListStatus: true,
    newUserList: [],
  });
});

test('an answered rival request is removed, whatever type its id has', () => {
  const getFriendsList = [{ user_id: 1 }, { user_id: '42' }, { user_id: 3 }, { user_id: 42 }];
  const state = after(
    { type: t.GET_FRIENDS_LIST, getFriendsList },
    { type: t.FRIENDS_STATUS, friend_id: 42, status: 'Accepted' },
  );
  expect(state.pendingFriendRequest).toEqual([{ user_id: 1 }, { user_id: 3 }]);
});

test("a user's rivals and profile are stored separately from those of others", () => {
  const before = after(
    { type: t.RIVAL_FRIENDS_LIST, userId: 7, rivalFriendsList: rivals(0, 2) },
    { type: t.RIVAL_FRIENDS_LIST, userId: 8, rivalFriendsList: rivals(0, 1) },
    { type: t.FRIENDS_PROFILE, userId: 8, friendsProfile: { id: 8 } },
  );
  const state = socialReducer(socialReducer(before, { type: t.RIVAL_FRIENDS_LIST, userId: '7' }), {
    type: t.FRIENDS_PROFILE,
    userId: 7,
  });
  expect(state.rivalFriendsList).toEqual({ 7: [], 8: rivals(0, 1) });
  expect(state.friendsProfile).toEqual({ 7: {}, 8: { id: 8 } });
  expect(before.rivalFriendsList[7]).toHaveLength(2);
});

test('a removed rival is removed from the list', () => {
  const profile = (userId: string, is_friend: boolean): Action => ({
    type: t.FRIENDS_PROFILE,
    userId,
    friendsProfile: { is_friend },
  });
  const list: Action = { type: t.ALL_FRIENDS_LIST, allFriendsList: rivals(0, 3) };
  const state = after(list, profile('1', false), profile('2', true));
  expect(state.allFriendsList.map(({ id }) => id)).toEqual([0, 2]);
});

test('the number of unread chats is never negative', () => {
  const read: Action = { type: t.UNREAD_CHATS, decrementUnreadChats: true };
  expect(after({ type: t.UNREAD_CHATS, unreadChats: 3 }, read).unreadChats).toBe(2);
  expect(after({ type: t.UNREAD_CHATS, unreadChats: 1 }, read, read).unreadChats).toBe(0);
});

test('a club chat keeps its last message if there is no new one', () => {
  const message = { message: 'Well played', unread: 1 };
  const state = after(
    { type: t.SET_CLUB_CHAT_LIST, setClubChatList: message },
    { type: t.SET_CLUB_CHAT_LIST },
  );
  expect(state.getClubChatList).toBe(message);
});

test('leaving a club resets its page and its voice room only', () => {
  const club = { id: 5, club_name: 'Night Owls' };
  const state = after(
    { type: t.CLUB_DETAILS, clubDetails: club },
    { type: t.USER_CLUB, userClub: [club] },
    { type: t.CLUBTALK_MEMBERS, clubDetails: { members: [{ id: 1 }] } },
    { type: t.CLUBTALK_MEMBERS_CHECK, presentClubTalk: true },
    { type: t.LEAVE_CLUB },
  );
  expect(state).toEqual({ ...initial, userClub: [club], userClubLoaded: true });
});

test('the visibility of the toast is copied, and a logout resets the state', () => {
  const toast: Action = { type: t.TOGGLE_ERROR_MESSAGE, showToast: true };
  expect(after(toast).showErrorMessage).toBe(true);
  expect(after(toast, { ...toast, showToast: false }).showErrorMessage).toBe(false);

  const state = after(
    toast,
    { type: t.GET_REDEEM_PERQS_OFFERS, Offers: [{ id: 1 }] },
    { type: t.CHAT_FOREGROUND, response: 'chat' },
    { type: t.UNREAD_CHATS, unreadChats: 4 },
    { type: t.LOGOUT },
  );
  expect(state).toStrictEqual(initial);
  expect(state).not.toHaveProperty('RedeemPerqsOffers');
});

test('a poll without changes leaves the state unchanged', () => {
  const poll = (): Action => ({ type: t.GET_FRIENDS_LIST, getFriendsList: [{ user_id: 1 }] });
  const before = after(poll());
  expect(socialReducer(before, poll())).toBe(before);
});

test('memes are new after each response, since it shuffles them', () => {
  const load = (): Action => ({ type: t.GET_INFLUENCER_POST, response: { posts: [{ id: 1 }] } });
  const before = after(load());
  const { posts } = socialReducer(before, load()).InfluncersPost!;
  expect(posts).not.toBe(before.InfluncersPost!.posts);
});
