import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import { addUserToClub } from '../../api/chat/clubRooms';
import { currentTalkClubId, endClubTalk } from '../../api/clubTalk';
import * as t from '../../core/actionTypes';
import type { Club } from '../../core/records/social';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/chat/clubRooms', () => ({
  addUserToClub: jest.fn(async () => {}),
  ensureClubRoom: jest.fn(async () => {}),
}));
jest.mock('../../api/clubTalk', () => ({
  ...jest.requireActual('../../api/clubTalk'),
  currentTalkClubId: jest.fn(),
  endClubTalk: jest.fn(async () => {}),
}));

const asha = { id: 1, team_name: 'AshaXI', xp: 10, level: 2 };
const ravi = { id: 2, team_name: 'Ravi', xp: 900, level: 9 };
const club: Club = {
  id: 9,
  club_name: 'GullyGang',
  admin_id: 1,
  max_limit: 3,
  members: [ravi, asha],
};

let currentClub: Club;
const clubDetails = jest.fn<Promise<boolean>, Parameters<Actions['clubDetails']>>(
  async (_id, onMembers) => {
    store.dispatch({ type: t.CLUB_DETAILS, clubDetails: currentClub });
    onMembers?.(currentClub.members ?? []);
    return true;
  },
);
const open = (userId: number, actions: Partial<Actions> = {}, params = {}, socialState = {}) =>
  openScreen('ClubDetail', {
    params: { clubId: 9, notification: true, ...params },
    user: { id: userId },
    store: {
      socialReducer: {
        myGraphqlId: 'g1',
        clubJoinRequest: [{ id: 5, team_name: 'Leela' }],
        ...socialState,
      },
    },
    actions: { clubDetails, ...actions },
  });
const press = (name: string | RegExp) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
  });

beforeEach(() => {
  currentClub = club;
  jest.clearAllMocks();
});

test('a user who joins an open club gets its tabs, and goes back to the chat list', async () => {
  await open(3, {
    requestToJoinClub: async () => {
      currentClub = { ...club, members: [...club.members!, { id: 3, team_name: 'Meera' }] };
      return true;
    },
  });
  expect(screen.queryByRole('tab')).toBeNull();
  await press('Join');
  expect(addUserToClub).toHaveBeenCalledWith({ chatUserId: 'g1', userId: 3, clubId: 9 });
  screen.getByRole('tab', { name: 'Talk' });
  await press('Back');
  expect(currentRoute().name).toBe('Alerts');
  act(() => NavigationService.goBack());
  expect(currentRoute().name).toBe('MatchesList');
});

test.each([
  ['after five seconds without a response', () => new Promise<boolean>(() => {}), 5000],
  ['immediately after a failed request', async () => false, 0],
])('a talk can be started %s', async (_case, getClubtalkUsers, delay) => {
  jest.useFakeTimers();
  await open(2, { getClubtalkUsers });
  const start = () => screen.queryByRole('button', { name: 'START CLUB TALK' });
  if (delay) expect(start()).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(delay));
  expect(start()).not.toBeNull();
  jest.useRealTimers();
});

test('the club reloads after 30 seconds and after a tap, but not while covered', async () => {
  jest.useFakeTimers();
  const getClubtalkUsers = jest.fn(async () => true);
  await open(2, { getClubtalkUsers }, { notification: false });
  const passTime = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const tap = () => act(async () => fireEvent.press(screen.getByRole('tab', { name: /Members/ })));
  await tap();
  currentClub = { ...club, members: [...club.members!, { id: 3, team_name: 'Meera' }] };
  await passTime(31);
  screen.getByText('Members (3/3)');
  currentClub = club;
  await tap();
  screen.getByText('Members (2/3)');

  act(() => NavigationService.navigate('ContactUs'));
  getClubtalkUsers.mockClear();
  await passTime(40);
  expect(getClubtalkUsers).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('a removed member can accept a new invitation immediately', async () => {
  const joined = { ...club, members: [...club.members!, { id: 3, team_name: 'Meera' }] };
  const actions: Partial<Actions> = {
    userClubInvites: async () => {
      store.dispatch({
        type: t.USER_CLUB_INVITES,
        userClubInvites: currentClub === club ? [{ id: 9 }] : [],
      });
      return true;
    },
    userAcceptOrRejectRequest: async () => {
      currentClub = joined;
      return true;
    },
  };
  await open(3, actions, {}, { clubDetails: joined, userClub: [joined] });
  await press('ACCEPT REQUEST');
  expect(addUserToClub).toHaveBeenCalledWith({ chatUserId: 'g1', userId: 3, clubId: 9 });
  screen.getByRole('tab', { name: 'Talk' });
});

test('an invitation gets one answer, even if both buttons are tapped', async () => {
  const userAcceptOrRejectRequest = jest.fn(() => new Promise<boolean>(() => {}));
  const userClubInvites = async () => {
    store.dispatch({ type: t.USER_CLUB_INVITES, userClubInvites: [{ id: 9 }] });
    return true;
  };
  await open(3, { userAcceptOrRejectRequest, userClubInvites });
  await press('REJECT');
  await press('ACCEPT REQUEST');
  expect(userAcceptOrRejectRequest).toHaveBeenCalledTimes(1);
});

test('joining a deleted club shows that it no longer exists', async () => {
  await open(3, {
    requestToJoinClub: async () => {
      currentClub = { id: 9 };
      return false;
    },
  });
  await press('Join');
  screen.getByText('This club no longer exists.');
  expect(screen.queryByText(/^join$/i)).toBeNull();
});

test('a user who has joined sees the tabs, even if the response is lost', async () => {
  await open(3, {
    requestToJoinClub: async () => {
      currentClub = { ...club, members: [...club.members!, { id: 3, team_name: 'Meera' }] };
      return false;
    },
  });
  await press('Join');
  screen.getByRole('tab', { name: 'Talk' });
});

test('accepting a join request adds the user to the chat, and keeps the row', async () => {
  const acceptOrRejectRequest = jest.fn<
    Promise<boolean>,
    Parameters<Actions['acceptOrRejectRequest']>
  >(async () => true);
  const getPendingClubRequest = async () => {
    const clubJoinRequest = ['Leela', 'Kavya'].map((team_name, index) => ({
      id: 5 + index,
      team_name,
    }));
    const isOpen = acceptOrRejectRequest.mock.calls.length === 0;
    store.dispatch({
      type: t.PENDING_REQUESTS,
      clubJoinRequest: isOpen ? clubJoinRequest : clubJoinRequest.slice(1),
    });
    return true;
  };
  await open(1, { acceptOrRejectRequest, getPendingClubRequest });
  const show = (name: RegExp) =>
    act(async () => {
      fireEvent.press(screen.getByRole('tab', { name }));
    });
  await show(/Members/);
  clubDetails.mockClear();
  await press('Accept Leela');
  expect(acceptOrRejectRequest).toHaveBeenCalledWith('approved', 5, 9);
  expect(addUserToClub).toHaveBeenCalledWith({ chatUserId: 'g1', userId: 5, clubId: 9 });
  expect(clubDetails).toHaveBeenCalled();

  // The next request must not move under the captain's finger.
  const names = () => screen.getAllByRole('button', { name: /^Accept / });
  expect(names()).toHaveLength(2);
  expect(names()[0]).toBeDisabled();
  screen.getByText('Accepted');
  await show(/Talk/);
  await show(/Members/);
  expect(names()).toHaveLength(1);
});

test('a member leaves club and talk after a confirmation, before the response', async () => {
  const leaveClub = jest.fn(() => new Promise<boolean>(() => {}));
  await open(2, { leaveClub });
  await press('Menu');
  expect(screen.queryByText('Edit club')).toBeNull();
  await press('Leave club');
  await press('Yes');
  expect(leaveClub).toHaveBeenCalledWith(9, 2, 'g1');
  expect(endClubTalk).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('Alerts');
  act(() => NavigationService.goBack());
  expect(currentRoute().name).toBe('MatchesList');
});

test('each tap on a talk notification selects the talk, other navigation does not', async () => {
  const expectTab = (name: string) => screen.getByRole('tab', { name, selected: true });
  const goTo = async (name: 'Chat' | 'Members', notification: boolean) => {
    await act(async () => {
      fireEvent.press(screen.getByRole('tab', { name }));
    });
    expectTab(name);
    act(() => NavigationService.navigate('ClubDetail', { clubId: 9, notification }));
  };
  await open(2);
  expectTab('Talk');
  await goTo('Chat', true);
  expectTab('Talk');
  await goTo('Members', false);
  expectTab('Members');
});

test.each([
  ['continues for a member', 2, 9, 0],
  ['ends after the user was removed', 3, 9, 1],
  ['ends after the user has changed clubs', 2, 8, 1],
  ['continues while the user views another club', 3, 8, 0],
])("the user's talk %s", async (_case, userId, clubId, expectedCalls) => {
  jest.mocked(currentTalkClubId).mockReturnValueOnce(clubId);
  await open(userId);
  expect(endClubTalk).toHaveBeenCalledTimes(expectedCalls);
});

test("a removed member gets the join button after the user's club has changed", async () => {
  await open(2);
  await act(async () => {
    store.dispatch({ type: t.USER_CLUB, userClub: [club] });
  });
  currentClub = { ...club, members: [asha] };
  await act(async () => {
    store.dispatch({ type: t.USER_CLUB, userClub: [] });
  });
  screen.getByRole('button', { name: 'Join' });
});

test('a club is loaded again if another one replaces it in the store', async () => {
  await open(2);
  await act(async () => {
    store.dispatch({ type: t.CLUB_DETAILS, clubDetails: { ...club, id: 8, club_name: 'Others' } });
  });
  screen.getByText('GullyGang');
});

test('a club that fails to load does not show the previous one', async () => {
  clubDetails.mockResolvedValue(false);
  store.dispatch({ type: t.CLUB_DETAILS, clubDetails: { ...club, id: 8 } });
  await open(2);
  expect(screen.queryByText('GullyGang')).toBeNull();
  screen.getByText(/We could not load the club/);
  clubDetails.mockClear();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' })));
  expect(clubDetails).toHaveBeenCalledWith(club.id);
});
