import { act, cleanupAsync, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setUpSignedInUser } from '../../../test/actionCreators';
import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { backButton } from '../../../test/platform/backButton';
import { device } from '../../../test/platform/device';
import { links } from '../../../test/platform/links';
import { network } from '../../../test/platform/network';
import { permissions } from '../../../test/platform/permissions';
import { actions } from '../../api';
import { endClubTalk } from '../../api/clubTalk';
import { fetchVersionFile } from '../../api/hostedFiles/versionFile';
import * as t from '../../core/actionTypes';
import type { Match } from '../../core/records/match';
import { getInitialLink } from '../../core/storage/initialLink';
import { type Action, store } from '../../core/store';
import { followLinks } from '../../shell/navigation/links';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/clubTalk', () => ({ endClubTalk: jest.fn() }));

const { sandbox } = setUpSignedInUser();

const getUpcomingMatches = jest.fn(async () => true);

type OpenOptions = NonNullable<Parameters<typeof openScreen<'MatchesList'>>[1]>;

/** Opens the dashboard, and waits until it requests the matches. */
async function open(options: OpenOptions = {}) {
  getUpcomingMatches.mockClear();
  const actionMocks = { getUpcomingMatches, ...options.actions };
  await openScreen('MatchesList', { ...options, actions: actionMocks });
  await waitFor(() => expect(getUpcomingMatches).toHaveBeenCalledTimes(1));
}

/** Starts the app with a link. */
function openLink(link: string): () => void {
  links.getInitialUrl.mockResolvedValueOnce(link);
  return followLinks('https://play.example');
}

const getLeagueByCode = jest.fn(async () => {});
beforeEach(() => getLeagueByCode.mockClear());

const withProfile = { userReducer: { userProfileLoaded: true } };

test('an invitation link is followed once, even if the process outlives the screens', async () => {
  const signIn = async () => {
    await open({ store: withProfile, actions: { getLeagueByCode } });
    await cleanupAsync();
  };
  for (const times of [1, 2]) {
    const stopLinks = openLink('https://play.example/?c=FRIEND');
    await signIn();
    await signIn();
    expect(getLeagueByCode).toHaveBeenCalledTimes(times);
    stopLinks();
  }
});

test('an invitation link waits for the profile, even until the next session', async () => {
  const stopLinks = openLink('https://play.example/?c=FRIEND');
  await open({ actions: { getLeagueByCode } });
  links.open('https://play.example/?referral=AshaXI');
  await cleanupAsync();
  expect(getLeagueByCode).not.toHaveBeenCalled();

  await open({ actions: { getLeagueByCode } });
  await act(async () => void store.dispatch({ type: t.GET_PROFILE, userData: {} }));
  stopLinks();
  expect(getLeagueByCode.mock.calls).toEqual([['cricket', 'FRIEND', expect.any(Function)]]);
});

test('an invitation link is ignored after two days', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 48 * 60 * 60_000);
  const stopLinks = openLink('https://play.example/?c=FRIEND');
  await act(async () => {});
  clock.mockRestore();
  await open({ store: withProfile, actions: { getLeagueByCode } });
  stopLinks();
  expect(getLeagueByCode).not.toHaveBeenCalled();
});

test('a referral link does not navigate to the dashboard', async () => {
  const stopLinks = openLink('https://play.example/?referral=AshaXI');
  getUpcomingMatches.mockImplementationOnce(async () => {
    NavigationService.navigate('Leagues');
    return true;
  });
  await open({ store: withProfile });
  stopLinks();
  expect(currentRoute().name).toBe('Leagues');
  // The link was removed, so that the next start ignores it.
  expect(await getInitialLink()).toBeNull();
});

test.each([
  ['CONTACT US', 'ContactUs', { withdrawal_amount: 0 }, 'Verified'],
  ['START KYC PROCESS', 'Kyc', { withdrawal_amount: 50 }, 'Hold'],
  ['WITHDRAW BALANCE', 'Withdraw', { withdrawal_amount: 50 }, 'Verified'],
])('during a break, the button %s opens %s', async (label, name, walletBalance, pan_status) => {
  await open({
    user: { break_added: true, pan_status },
    store: { userReducer: { walletBalance } },
  });
  fireEvent.press(screen.getByText(label));
  expect(currentRoute()).toEqual({ name });
});

test('a break that ended overnight is over when the app is opened again', async () => {
  let break_added = true;
  const getProfile = async () =>
    void store.dispatch({ type: t.GET_PROFILE, userData: { break_added } });
  await open({ user: { break_added }, actions: { getProfile } });
  screen.getByText('CONTACT US');
  act(() => app.enter('background'));
  break_added = false;
  await act(async () => app.enter('active'));
  expect(screen.queryByText('CONTACT US')).not.toBeOnTheScreen();
});

test('matches are refreshed when the user returns and stays on the dashboard', async () => {
  await open();
  const timers = jest.spyOn(globalThis, 'setTimeout');
  const leaveHome = () => act(() => NavigationService.navigate('Leagues'));
  const returnHome = (how = () => NavigationService.goBack()) => {
    leaveHome();
    act(how);
    const last = timers.mock.calls.findLastIndex(([, wait]) => wait === 3000);
    clearTimeout(timers.mock.results[last]!.value);
    return timers.mock.calls[last]![0];
  };
  returnHome()();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(2);
  act(() => app.enter('background'));
  act(() => app.enter('active'));
  expect(getUpcomingMatches).toHaveBeenCalledTimes(3);

  const finishVisit = returnHome();
  leaveHome();
  finishVisit();
  act(() => app.enter('background'));
  act(() => app.enter('active'));
  expect(getUpcomingMatches).toHaveBeenCalledTimes(3);
  const visit = () => returnHome(() => NavigationService.navigate('MatchesList'))();
  visit();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(4);

  // The app was in the background while another screen was open.
  leaveHome();
  const getLiveMatches = jest.spyOn(actions, 'getLiveMatches');
  act(() => app.enter('background'));
  act(() => app.enter('active'));
  expect(getLiveMatches).toHaveBeenCalledTimes(1);
  getLiveMatches.mockRestore();
  visit();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(5);
  visit();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(5);
  timers.mockRestore();
});

test('after a reconnect, matches are reloaded, other data only if it is missing', async () => {
  const getOffers = jest.spyOn(actions, 'getOffers');
  const reconnect = () => {
    act(() => network.report(false));
    act(() => network.report(true));
  };
  await open();
  reconnect();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(2);
  const upcomingMatches = { matches: {} };
  act(() => void store.dispatch({ type: t.GET_UPCOMING_MATCHES_LIST, upcomingMatches }));
  getOffers.mockClear();
  reconnect();
  expect(getUpcomingMatches).toHaveBeenCalledTimes(3);
  expect(getOffers).not.toHaveBeenCalled();
});

test.each<[string, Action]>([
  ['without offers', { type: t.GET_OFFERS, images: [], now: 0 }],
  ['if the offers fail to load', { type: t.GET_OFFERS, unableToFetch: true }],
])('own matches are shown %s', async (_, action) => {
  const matches: Match[] = [{ id: 1, match_status: 'ongoing' }];
  await open({ store: { matchReducer: { getLiveMatches: { matches } } } });
  expect(screen.queryByText('My Matches')).toBeNull();
  act(() => void store.dispatch(action));
  expect(screen.getByText('My Matches')).toBeOnTheScreen();
});

test("today's tasks are shown even if the rivals' leaderboard fails to load", async () => {
  sandbox.interference.add({ path: '/user/social/leaderboard', status: 500 });
  const matchReducer = {
    // Some servers send no `order`.
    upcomingMatches: { matches: {} },
    profileStats: { team_name: 'AshaXI', tasks: [{ name: 'Join a league', xp: 20 }] },
  };
  await openScreen('MatchesList', { store: { matchReducer } });
  // Visible until the server's response replaces `profileStats`.
  await screen.findByText("Today's Tasks");
});

test.each([
  [32, 0],
  [33, 1],
  [34, 1],
])('at API level %i, notification permission is requested %i times', async (apiLevel, times) => {
  device.apiLevel = apiLevel;
  permissions.request.mockClear();
  await open();
  expect(permissions.request).toHaveBeenCalledTimes(times);
});

test('when the user exits the app, the dialog closes and the voice room ends', async () => {
  await open();
  act(() => void store.dispatch({ type: t.JOIN_SUCCEED_AGORA, setJoin: [5] }));
  act(() => void backButton.press());
  await act(async () => {
    fireEvent.press(screen.getByText('YES'));
  });
  expect(app.exit).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Are you sure you want to close the app')).toBeNull();
  expect(endClubTalk).toHaveBeenCalled();
  act(() => void store.dispatch({ type: t.JOIN_SUCCEED_AGORA, setJoin: [] }));
});

test('an outdated build opens its update before it loads data or follows links', async () => {
  const stopLinks = openLink('https://play.example/?c=FRIEND');
  sandbox.world.settings.versionFile = { app: { android: { current_version: '9.0.0' } } };
  await fetchVersionFile();
  getUpcomingMatches.mockImplementationOnce(async () => {
    expect(currentRoute().name).toBe('AppUpdate');
    return true;
  });
  await open({ store: withProfile });
  stopLinks();
  expect(currentRoute().name).toBe('AppUpdate');
  expect(await getInitialLink()).toHaveProperty('url', 'https://play.example/?c=FRIEND');
});

const joinedMatches: Match[] = [{ id: 1, leagues_joined: 1 }];

test.each<[string, OpenOptions, boolean]>([
  ['has joined no league', {}, false],
  ['has played', { store: { matchReducer: { getLiveMatches: { matches: joinedMatches } } } }, true],
  [
    'has joined a league of an upcoming match',
    { store: { matchReducer: { upcomingMatches: { matches: { cricket: joinedMatches } } } } },
    true,
  ],
  ['has joined a league long ago', { user: { league_joined: true } }, true],
  ['is on a break', { user: { break_added: true } }, true],
])('the tour of a user who %s (%j) ends: %s', async (_who, { user, store: slices }, ends) => {
  const setTooltipCoachMarks = jest.fn();
  const userReducer = { tooltipCoachMarkStatus: true };
  await openScreen('MatchesList', {
    user,
    store: { ...slices, userReducer },
    actions: { setTooltipCoachMarks },
  });
  await waitFor(() => expect(setTooltipCoachMarks).toHaveBeenCalledWith(true));
  expect(setTooltipCoachMarks.mock.calls.some(([isOn]) => isOn === false)).toBe(ends);
});

test('home repeats requests that the whole app needs while another screen covers it', async () => {
  jest.useFakeTimers();
  const passMinute = () => act(() => jest.advanceTimersByTimeAsync(60_000));
  const getProfile = jest.fn(async () => {});
  await open({ actions: { getProfile } });
  act(() => NavigationService.navigate('Leagues'));
  getProfile.mockClear();
  await passMinute();
  expect(getProfile.mock.calls.length).toBeGreaterThan(1);

  await act(async () => void store.dispatch({ type: t.GET_PROFILE, userData: {} }));
  getProfile.mockClear();
  await passMinute();
  expect(getProfile).not.toHaveBeenCalled();
  jest.useRealTimers();
});
