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

test('an outsider joins an open club, talks with it from then on, and goes back to the chats', async () => {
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
  ['seconds while nobody says whether one is on', () => new Promise<boolean>(() => {}), 5000],
  ['nothing where that cannot be learnt', async () => false, 0],
])('a talk waits for %s', async (_case, getClubtalkUsers, delay) => {
  jest.useFakeTimers();
  await open(2, { getClubtalkUsers });
  const start = () => screen.queryByRole('button', { name: 'START CLUB TALK' });
  if (delay) expect(start()).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(delay));
  expect(start()).not.toBeNull();
  jest.useRealTimers();
});

test('what others do is there half a minute later or with a tap, and asked for only in sight', async () => {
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

test('who is removed and invited anew can accept at once, and stays in the club', async () => {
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

test('who asks to join a club that is no more reads it, and is not asked to ask again', async () => {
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

test('who joined is in the club, also when the answer got lost', async () => {
  await open(3, {
    requestToJoinClub: async () => {
      currentClub = { ...club, members: [...club.members!, { id: 3, team_name: 'Meera' }] };
      return false;
    },
  });
  await press('Join');
  screen.getByRole('tab', { name: 'Talk' });
});

test('the captain lets in who asks, under his own chat id', async () => {
  const acceptOrRejectRequest = jest.fn<
    Promise<boolean>,
    Parameters<Actions['acceptOrRejectRequest']>
  >(async () => true);
  const getPendingClubRequest = async () => {
    const clubJoinRequest = ['Leela', 'Kavya'].map((team_name, at) => ({ id: 5 + at, team_name }));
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

  // Nobody else moves up under the finger.
  const names = () => screen.getAllByRole('button', { name: /^Accept / });
  expect(names()).toHaveLength(2);
  expect(names()[0]).toBeDisabled();
  await show(/Talk/);
  await show(/Members/);
  expect(names()).toHaveLength(1);
});

test('a member leaves after a question, without waiting for the answer', async () => {
  const leaveClub = jest.fn();
  await open(2, { leaveClub });
  await press('Menu');
  expect(screen.queryByText('Edit club')).toBeNull();
  await press('Leave club');
  await press('Yes');
  expect(leaveClub).toHaveBeenCalledWith(9, 2, 'g1');
  expect(currentRoute().name).toBe('Alerts');
  act(() => NavigationService.goBack());
  expect(currentRoute().name).toBe('MatchesList');
});

test('each tap on the notification of the talk leads to it, coming back from inviting does not', async () => {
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
  ['goes on for a member', 2, 9, 0],
  ['ends for who is no member any more', 3, 9, 1],
  ['ends for who has changed clubs meanwhile', 2, 8, 1],
  ['goes on while an outsider looks in', 3, 8, 0],
])('the talk that the user is in %s', async (_case, userId, clubId, expectedCalls) => {
  jest.mocked(currentTalkClubId).mockReturnValueOnce(clubId);
  await open(userId);
  expect(endClubTalk).toHaveBeenCalledTimes(expectedCalls);
});

test('who is removed while the club is open learns it when the talk ends', async () => {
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

test('a club that another one has displaced in the store comes back', async () => {
  await open(2);
  await act(async () => {
    store.dispatch({ type: t.CLUB_DETAILS, clubDetails: { ...club, id: 8, club_name: 'Others' } });
  });
  screen.getByText('GullyGang');
});

test('a club that does not come is not taken for the one that was seen before', async () => {
  clubDetails.mockResolvedValue(false);
  store.dispatch({ type: t.CLUB_DETAILS, clubDetails: { ...club, id: 8 } });
  await open(2);
  expect(screen.queryByText('GullyGang')).toBeNull();
  screen.getByText(/We could not load the club/);
  clubDetails.mockClear();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' })));
  expect(clubDetails).toHaveBeenCalledWith(club.id);
});
