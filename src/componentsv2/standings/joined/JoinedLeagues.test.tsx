/*
 * Exercises the joined leagues screen and its cards through the real store, with network actions,
 * navigation and analytics replaced by mocks. A test usually puts leagues in the store with load,
 * renders with show, then presses texts or advances fake timers and checks the screen and the mock
 * calls. Mocked requests carry no data themselves: to imitate a response, their implementation
 * calls load and resolves to true. The store and the mocks are shared by the tests, so beforeEach
 * has to reset both.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { actions as realActions, type Actions } from '../../../api';
import { notePolledScore } from '../../../api/polledScores';
import * as t from '../../../core/actionTypes';
import * as analytics from '../../../core/analytics';
import type { JoinedLeague, JoinedLeaguesResponse } from '../../../core/records/league';
import type { Match, MatchStatus } from '../../../core/records/match';
import type { UserData } from '../../../core/records/user';
import { store } from '../../../core/store';
import { share } from '../../../platform/share';
import type { Navigation } from '../../../shell/NavigationService';
import type { JoinedLeaguesProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { JoinedLeagueCard } from './JoinedLeagueCard';
import { JoinedLeagues } from './JoinedLeagues';
import * as prizeLines from './prizeLines';

/**
 * Replaced by a function that does nothing, so no analytics are sent. The spy on share.open below
 * has no replacement and still calls through.
 */
const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const shared = jest.spyOn(share, 'open');
const navigate = jest.fn();
const callbacks = {
  onTabChange: jest.fn(),
  showPickSquadModal: jest.fn(),
  showTossData: jest.fn(),
};
/**
 * These are the requests and messages the tests observe. joinedLeaguesByMatchId matters most,
 * since its call count is how the polling tests measure the interval.
 */
const mockedActions = {
  showErrorMessage: jest.fn(),
  showLeagueInfoModal: jest.fn(),
  joinedLeaguesByMatchId: jest.fn<
    Promise<boolean>,
    Parameters<Actions['joinedLeaguesByMatchId']>
  >(),
  leaderBoardCardRank: jest.fn<Promise<boolean>, Parameters<Actions['leaderBoardCardRank']>>(),
  getClubleader: jest.fn(async () => true),
};
/**
 * The mocks are spread last to override the real actions of the same name. Actions not listed
 * above stay real and still reach the store.
 */
const actions: Actions = { ...realActions, ...mockedActions };
const navigation: Navigation = {
  navigate,
  push: jest.fn(),
  leaveFor: jest.fn(),
  goBack: jest.fn(),
  pop: jest.fn(),
  popToTop: jest.fn(),
  dispatch: jest.fn(),
  getParam: jest.fn(),
  state: { routeName: 'Leagues', key: 'Leagues' },
  isFocused: () => true,
  addListener: () => ({ remove: () => {} }),
};

/**
 * Rank 51 with 50 winners is just outside the prizes, so a single step up to 50 moves the user
 * into them.
 */
const league: JoinedLeague = {
  id: 5,
  league_type: 'pyramid',
  entry_fee: 59,
  winning_amount: 7522,
  max_limit: 150,
  total_count: 150,
  rank: 51,
  winning_amount_splitup: { totalWinners: 50 },
};
const duel: JoinedLeague = {
  id: 6,
  league_type: 'head_to_head',
  entry_fee: 100,
  winning_amount: 170,
  max_limit: 2,
  total_count: 2,
  rank: 1,
};

/**
 * Dispatches what a finished request would. Fields in more replace whole defaults: a test that
 * passes its own match also loses the name "KNC vs SNS" unless it repeats it.
 */
const load = (leagues: JoinedLeague[], more: JoinedLeaguesResponse = {}, matchId = 7) =>
  store.dispatch({
    type: t.JOINED_LEAGUES_BY_MATCH_ID,
    matchId,
    leaguesData: { leagues, match: { id: matchId, name: 'KNC vs SNS' }, ...more },
  });
const signIn = (userData: UserData) => store.dispatch({ type: t.UPDATE_PROFILE, userData });

/**
 * Callers can override any prop through more, which is spread last. The Provider is the wrapper,
 * so it also stays in place on re-renders.
 */
const show = (matchStatus: MatchStatus, more: Partial<JoinedLeaguesProps> = {}) =>
  render(
    <JoinedLeagues
      {...{ matchId: 7, sportId: 1, matchStatus, actions, navigation }}
      {...callbacks}
      {...more}
    />,
    {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    },
  );
/**
 * The empty async act lets promises started by the press settle before the test goes on.
 */
const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getByText(name));
  await act(async () => {});
};
const expectText = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();
const expectNoText = (text: string | RegExp) => expect(screen.queryByText(text)).toBeNull();

// clearAllMocks forgets calls but keeps implementations, so the two requests get their default
// result again here. Otherwise an implementation set by one test would go on loading leagues in
// the next.
beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  mockedActions.joinedLeaguesByMatchId.mockResolvedValue(true);
  mockedActions.leaderBoardCardRank.mockResolvedValue(true);
  // Logging out comes before signing in, so that leagues and squads of the previous test are gone
  // and the new profile stays. Tests that start in the loading state depend on this.
  store.dispatch({ type: t.LOGOUT });
  signIn({ id: 1, team_name: 'AshaXI', dob: '1990-01-01', state: 'KA' });
});
afterEach(() => jest.useRealTimers());

test('a card opens the league, and its winners button the prizes', async () => {
  load([league]);
  show('ongoing');
  await press('Win ₹7522');
  expect(navigate).toHaveBeenCalledWith('LeagueDetails', {
    league,
    leagueId: 5,
    matchId: 7,
    matchStatus: 'ongoing',
    maxLimit: 150,
    leagueType: 'pyramid',
    leagueCancelled: undefined,
  });
  expect(events).toHaveBeenCalledWith('ckt_jndleg_open', 1);

  // The button must show the prizes without opening the league, hence navigate still has its
  // single call from the press above.
  fireEvent.press(screen.getByRole('button', { name: 'Winners: 50' }));
  expect(mockedActions.showLeagueInfoModal).toHaveBeenCalledWith(league, 'joined', true);
  expect(navigate).toHaveBeenCalledTimes(1);
});

test('on the league’s screen, a card shows current winnings and opens the details', async () => {
  // 40 of 100 slots are filled, so the current winnings are 4250 * 40 / 100 = 1700.
  const adjustable: JoinedLeague = {
    ...league,
    entry_fee: 50,
    winning_amount: 4250,
    max_limit: 100,
    total_count: 40,
    winning_amount_splitup: { winnings_adjustable: true },
  };
  // Rendered without a Provider, which works because the card takes its data from props and does
  // not read the store.
  render(
    <JoinedLeagueCard
      type="details"
      matchStatus="upcoming"
      league={adjustable}
      {...{ matchId: 7, actions, navigation }}
    />,
  );
  expectText(/Current Winnings: ₹1700/);
  expectText('40 Slots filled');
  await press('Win ₹4250');
  expect(mockedActions.showLeagueInfoModal).toHaveBeenCalledWith(adjustable, 'details', true);
  expect(navigate).not.toHaveBeenCalled();
});

test('during a match, ranks are polled, and only changed cards re-render', async () => {
  const match: Match = { id: 7, match_status: 'ongoing' };
  load([league, duel], { match });
  show('ongoing');
  expectText('51');
  // Heading calls getPrizeLine once per render, so the calls tell which cards rendered. The spy is
  // set after the first render to leave that one out.
  const rendered = jest.spyOn(prizeLines, 'getPrizeLine');
  // The second league arrives as an equal copy, as it would in a parsed response. Its card must
  // not re-render, so the unchanged league has to keep its old object on the way to the card.
  mockedActions.joinedLeaguesByMatchId.mockImplementation(async () => {
    load([{ ...league, rank: 50 }, { ...duel }], { match });
    return true;
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  // One 50 is the new rank, the other the number of winners.
  expect(screen.getAllByText('50')).toHaveLength(2);
  expect(rendered.mock.calls.map(([{ id }]) => id)).toEqual([5]);

  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(mockedActions.joinedLeaguesByMatchId).toHaveBeenCalledTimes(2);
  // After unmounting, 30 more seconds pass without a request, which proves that the timer is
  // cleaned up.
  screen.unmount();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(mockedActions.joinedLeaguesByMatchId).toHaveBeenCalledTimes(2);
});

test('ranks are requested when the polled score changes, and otherwise less often', async () => {
  load([league], { match: { id: 7, match_status: 'ongoing' } });
  // Stores the score and notes that it was polled. Both are needed: the description shows whether
  // something happened, and the note shows that score polling is still running.
  const receiveScore = (description: string) => {
    store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score: { description } });
    notePolledScore(7);
  };
  receiveScore('Six!');
  show('ongoing');
  const requestCounts: number[] = [];
  // Each turn lasts ten seconds. The new score in the third turn causes the first request, and the
  // unchanged score causes the next one 30 seconds later, in the sixth. Without polled scores, the
  // last two turns make a request each.
  for (const score of ['Six!', 'Six!', 'Four!', 'Four!', 'Four!', 'Four!', undefined, undefined]) {
    if (score) receiveScore(score);
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    requestCounts.push(mockedActions.joinedLeaguesByMatchId.mock.calls.length);
  }
  // In the end, the score has not been polled for a while.
  expect(requestCounts).toEqual([0, 0, 1, 1, 1, 2, 3, 4]);
});

test('the leagues of a delayed match are requested less often after ten minutes', async () => {
  // The start is one second away, so the match soon counts as delayed: its time has passed while
  // its status is still "upcoming".
  const date = new Date(Date.now() + 1000).toISOString();
  load([league], { match: { id: 7, match_status: 'upcoming', date } });
  show('upcoming');
  mockedActions.joinedLeaguesByMatchId.mockResolvedValue(true);
  const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  // Clears the earlier calls first, so the result covers just the given minutes.
  const countRequests = async (minutes: number) => {
    mockedActions.joinedLeaguesByMatchId.mockClear();
    await pass(minutes);
    return mockedActions.joinedLeaguesByMatchId.mock.calls.length;
  };
  await pass(1);
  // 30 requests in 5 minutes are one every 10 seconds. After the next pass, 11 minutes have gone
  // by, and 120 requests in 60 minutes are one every 30 seconds.
  expect(await countRequests(5)).toBe(30);
  await pass(5);
  expect(await countRequests(60)).toBe(120);
});

test('prizes are loaded as soon as the points of a completed match are final', async () => {
  const match: Match = {
    id: 7,
    match_status: 'completed',
    is_points_verified: false,
    in_review: true,
  };
  load([league], { match });
  show('completed');
  expectText('POINTS REVIEW IN PROGRESS');
  // The next response both ends the review and brings the amount won, so the banner can change
  // from review to congratulations without a reload by the user.
  mockedActions.joinedLeaguesByMatchId.mockImplementation(async () => {
    const isVerified = { is_points_verified: true, in_review: false };
    load([{ ...league, won_amount: 40 }], { match: { ...match, ...isVerified } });
    return true;
  });
  // Drops requests made while mounting, but keeps the implementation set above.
  mockedActions.joinedLeaguesByMatchId.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expectText('Congrats Champ');
  // One request by polling, and one by `SuperstarComparisonCard`.
  expect(mockedActions.joinedLeaguesByMatchId).toHaveBeenCalledTimes(2);
});

test('winnings are shown in whole rupees, but shared exactly', async () => {
  const text = '{{referral_code}} won ₹{{winning_amount}} on {{match_name}}';
  signIn({ id: 1, team_name: 'AshaXI', share_template: { league_winning: { message: text } } });
  // The match is left at its default, because the shared message needs its name.
  load([
    { ...league, won_amount: 150.5 },
    { ...duel, won_amount: 0 },
  ]);
  show('completed');
  // The $ anchors the amount at the end of the text, so "₹150.5" on the screen would fail here.
  expectText(/You won ₹150$/);
  await press('TELL YOUR FRIENDS');
  expect(shared).toHaveBeenCalledTimes(1);
  expect(shared.mock.calls[0]![0].message).toBe('AshaXI won ₹150.5 on KNC vs SNS');
});

// The first match has no in_review of its own, so the inReview prop decides. In the second, the
// refunds of both leagues are added: 49 + 25 = 74.
test.each<[string, MatchStatus, Partial<Match>, boolean, RegExp]>([
  ['in review', 'completed', { is_points_verified: false }, true, /POINTS REVIEW/],
  ['called off', 'cancelled', {}, false, /Refunded ₹ 74/],
])('a match %s shows its banner', (_name, status, match, inReview, banner) => {
  load(
    [
      { ...league, refunded_amount: 49 },
      { ...duel, refunded_amount: 25 },
    ],
    {
      match: { id: 7, ...match },
    },
  );
  show(status, { inReview });
  expectText(banner);
});

test('a completed match shows leaderboard banners once the ranks are loaded', async () => {
  // Holds the response callbacks, so the test decides when the ranks arrive. push returns the new
  // length, which makes the mocked request resolve to true.
  const responses: ((ranks: unknown) => void)[] = [];
  mockedActions.leaderBoardCardRank.mockImplementation(
    async (_id, response) => responses.push(response) > 0,
  );
  load([league]);
  show('completed', { inReview: true });
  // The inReview prop alone does not show the review banner: is_points_verified must be false, and
  // here it is undefined.
  expectNoText(/POINTS REVIEW/);
  expectNoText(/#BeTheBest/);
  // A response that is not a list of ranks still counts as loaded, so the banner appears instead
  // of waiting forever.
  act(() => responses[0]!('failed'));
  expectText(/#BeTheBest/);

  // Once the match has a winner, the pair of winner and leaderboard takes the place of the single
  // banner. void keeps the dispatched action from becoming the return value of the act callback.
  act(() => void load([league], { mega_league_winner: { user_id: 2, team_name: 'MonsoonXI' } }));
  expectText('LEADERBOARD');
  await press('MonsoonXI');
  expect(navigate).toHaveBeenCalledWith(
    'OtherUserProfile',
    expect.objectContaining({ user_id: 2, myId: 1 }),
  );
});

test('leagues that could not be loaded are requested again', async () => {
  show('upcoming');
  // The one-time results are used in order: the first request fails, and the second loads the
  // league. Exactly two calls also mean that no further retry follows a success.
  mockedActions.joinedLeaguesByMatchId.mockResolvedValueOnce(false);
  mockedActions.joinedLeaguesByMatchId.mockImplementationOnce(async () => {
    load([duel]);
    return true;
  });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expectText('Win ₹170');
  expect(mockedActions.joinedLeaguesByMatchId).toHaveBeenCalledTimes(2);
});

test('leagues of another match are not shown while loading', () => {
  load([league], {}, 8);
  show('upcoming');
  expectText('Loading Leagues');
  // An empty list for match 8 must not be taken for match 7 having no leagues, which would show
  // the empty state instead of the loading text.
  act(() => void load([], {}, 8));
  expectText('Loading Leagues');
  act(() => void load([duel]));
  act(() => void load([league], {}, 8));
  expectText('Win ₹170');
});

test('users without leagues can join or create one before the start', async () => {
  load([]);
  show('upcoming');
  await press('Join League');
  expect(callbacks.onTabChange).toHaveBeenCalledWith('leagues');

  // The squads are not loaded yet, so it is unknown whether the user has one, and the button must
  // not ask for a squad. An empty list does ask, and a list with one squad leads on to naming the
  // league.
  await press('Create League');
  expect(callbacks.showPickSquadModal).not.toHaveBeenCalled();
  const squads = (squadsData: { id: number }[]) =>
    act(() => void store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData }));
  squads([]);
  await press('Create League');
  expect(callbacks.showPickSquadModal).toHaveBeenCalledTimes(1);
  squads([{ id: 1 }]);
  await press('Create League');
  expect(navigate).toHaveBeenLastCalledWith('PrivateLeagueName', { matchId: 7 });
  // With a squad present but no date of birth, the same button leads to "QuickCheck" first.
  act(() => void signIn({ id: 1, dob: '' }));
  await press('Create League');
  expect(navigate).toHaveBeenLastCalledWith('QuickCheck');
});

test('after the start, leagues cannot be created, and invitation codes are refused', () => {
  // Having joined a league, the user gets no refusal despite the code. Emptying the list
  // afterwards triggers it.
  load([{ id: 5 }]);
  show('ongoing', { code: 'ABC' });
  expect(mockedActions.showErrorMessage).not.toHaveBeenCalled();
  act(() => void load([]));
  expectText("You haven't joined in any leagues.");
  expectNoText('Create League');
  // Reads the latest message, as each show below mounts another screen that reports its own
  // refusal.
  const shownTitle = () => mockedActions.showErrorMessage.mock.lastCall?.[0].title;
  expect(shownTitle()).toBe('Match started');
  show('completed', { code: 'ABC' });
  expect(shownTitle()).toBe('Match is over');
  show('cancelled', { code: 'ABC' });
  expect(shownTitle()).toBe('Match cancelled');
});
