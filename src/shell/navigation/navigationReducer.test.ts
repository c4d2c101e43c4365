import {
  type NavigationAction,
  type NavigationState,
  getFocusedRoute,
  getInitialNavigationState,
  isTabBarVisible,
  navigationReducer,
} from './navigationReducer';
import type { RouteName } from './params';
import {
  type RootRouteName,
  initialRouteNames,
  rootRouteNames,
  stackRouteNames,
  tabs,
} from './routes';

const navigate = (name: string, params?: Record<string, unknown>): NavigationAction => ({
  type: 'navigate',
  name,
  params,
});
const push = (name: string, params?: Record<string, unknown>): NavigationAction =>
  ({
    ...navigate(name, params),
    type: 'push',
  }) as NavigationAction;
const leaveFor = (name: string): NavigationAction => ({ type: 'leaveFor', name });
const back: NavigationAction = { type: 'back' };
const reset = (names: RouteName[], index: number, key?: string): NavigationAction => ({
  type: 'reset',
  key,
  index,
  routes: names.map((name) => ({ name })),
});

const applyActions = (from: RootRouteName, steps: NavigationAction[]): NavigationState =>
  steps.reduce(navigationReducer, getInitialNavigationState(from));

/** "Matches: MatchesList > Leagues", the way a person would tell where they are. */
function describeFocus(state: NavigationState): string {
  const { rootRoute, tab, stacks } = state;
  if (rootRoute.name !== 'App' && rootRoute.name !== 'Auth') return rootRoute.name;
  const stack = rootRoute.name === 'Auth' ? 'Auth' : tab;
  return `${stack}: ${stacks[stack].map(({ name }) => name).join(' > ')}`;
}

test.each<[string, RootRouteName, NavigationAction[], string]>([
  // The active stack comes first.
  ['opens a new entry', 'App', [navigate('Leagues')], 'Matches: MatchesList > Leagues'],
  [
    'returns to the entry of that name and drops what lies above',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('Leagues')],
    'Matches: MatchesList > Leagues',
  ],
  [
    'returns to the lowest entry of that name',
    'App',
    [
      navigate('OtherUserProfile'),
      push('OtherUserProfile'),
      navigate('Leagues'),
      navigate('OtherUserProfile'),
    ],
    'Matches: MatchesList > OtherUserProfile',
  ],
  [
    'leaves the squad of one match alone while another is played',
    'App',
    [
      navigate('Leagues'),
      navigate('PickSquad'),
      push('Leagues'),
      navigate('PickSquad'),
      navigate('Leagues'),
    ],
    'Matches: MatchesList > Leagues > PickSquad > Leagues',
  ],
  [
    'leads home from every match',
    'App',
    [navigate('Leagues'), push('Leagues'), navigate('MatchesList')],
    'Matches: MatchesList',
  ],
  [
    'push always opens another entry',
    'App',
    [navigate('Leagues'), push('Leagues')],
    'Matches: MatchesList > Leagues > Leagues',
  ],
  [
    'stays in the tab that knows the route',
    'App',
    [navigate('WalletMain'), navigate('AddMoney')],
    'WalletMain: Wallet > AddMoney',
  ],
  [
    'Auth keeps the names that the tabs know too',
    'Auth',
    [navigate('SelectState')],
    'Auth: Base > SelectState',
  ],

  // Tabs by their own name, with their stack as it was.
  [
    'a tab by name',
    'App',
    [navigate('Leagues'), navigate('Others'), navigate('Matches')],
    'Matches: MatchesList > Leagues',
  ],
  ['Alerts is the chat tab', 'App', [navigate('Alerts')], 'Alerts: Alerts'],

  // Then the first other tab whose stack knows the route.
  ['Wallet is the wallet tab', 'App', [navigate('Wallet')], 'WalletMain: Wallet'],
  [
    'the other tab returns to its entry as well',
    'App',
    [navigate('WalletMain'), navigate('AddMoney'), navigate('Matches'), navigate('Wallet')],
    'WalletMain: Wallet',
  ],
  [
    'the chat tab does not know QuickCheck, the first tab does',
    'App',
    [navigate('Alerts'), navigate('QuickCheck')],
    'Matches: MatchesList > QuickCheck',
  ],
  [
    'who has proved who he is goes on with the league of a chat',
    'App',
    [
      navigate('Alerts'),
      navigate('Leagues'),
      navigate('KycAadhaar'),
      navigate('KycAadharCamera'),
      { type: 'pop', count: 2 },
    ],
    'Alerts: Alerts > Leagues',
  ],

  [
    'who adds money for a league that he joins from a chat goes on with it',
    'App',
    [navigate('Alerts'), navigate('Leagues'), navigate('JoinLeague'), navigate('AddMoney'), back],
    'Alerts: Alerts > Leagues > JoinLeague',
  ],
  [
    'back from the articles that were shared for one of the own matches',
    'App',
    [
      navigate('History'),
      navigate('Leagues'),
      navigate('CreateArticle'),
      navigate('YourAcademy'),
      back,
      back,
    ],
    'History: History > Leagues',
  ],
  [
    'back from a message that came while money was added',
    'App',
    [{ type: 'tab', name: 'WalletMain' }, navigate('AddMoney'), navigate('OtherUserProfile'), back],
    'WalletMain: Wallet > AddMoney',
  ],
  [
    'back from a deposit that was left open, and found again in its tab',
    'App',
    [
      navigate('Alerts'),
      navigate('AddMoney'),
      navigate('Alerts'),
      { type: 'tab', name: 'Matches' },
      back,
    ],
    'Matches: MatchesList',
  ],

  // Leaving for good.
  [
    'who has joined a club ends in the chats',
    'App',
    [navigate('Clubs'), navigate('ClubDetail'), leaveFor('Alerts')],
    'Alerts: Alerts',
  ],
  [
    'and leaves nothing of it in the tab where he began',
    'App',
    [navigate('Leagues'), navigate('Clubs'), navigate('ClubDetail'), leaveFor('Alerts'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'a private league is shown where its match was opened, whatever tab its steps were in',
    'App',
    ['History', 'Leagues', 'PrivateLeagueName', 'SelectPrivateLeague', 'CreatePrivateLeague']
      .map((name) => navigate(name))
      .concat(leaveFor('LeagueInvite'), leaveFor('LeagueDetails')),
    'History: History > Leagues > LeagueDetails',
  ],
  [
    'a screen that is no step of anything goes alone',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('JoinLeague'), leaveFor('Alerts'), back],
    'Matches: MatchesList > Leagues > PickSquad',
  ],

  // Then the switch.
  ['a switch route', 'AuthLoading', [navigate('App')], 'Matches: MatchesList'],
  [
    'the switch route that is shown already',
    'App',
    [navigate('Leagues'), navigate('App')],
    'Matches: MatchesList > Leagues',
  ],
  ['logout', 'App', [navigate('EnterMobile')], 'Auth: Base > EnterMobile'],
  [
    'a forced update, which nothing ends, not even the session',
    'AuthLoading',
    [
      navigate('AppUpdate'),
      back,
      navigate('EnterMobile'),
      reset(['MatchesList'], 0),
      push('Leagues'),
    ],
    'Matches: MatchesList > AppUpdate',
  ],
  ['login', 'Auth', [navigate('EnterMobile'), navigate('MatchesList')], 'Matches: MatchesList'],
  ['a survey before login fills the window', 'AuthLoading', [navigate('Survey')], 'Survey'],
  ['a survey in the app is an entry', 'App', [navigate('Survey')], 'Matches: MatchesList > Survey'],
  [
    'what the switch left begins anew',
    'App',
    [navigate('Leagues'), navigate('Others'), navigate('EnterMobile'), navigate('MatchesList')],
    'Matches: MatchesList',
  ],

  // Back.
  [
    'back closes the top entry',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'back at the start of another tab leads to the first',
    'App',
    [navigate('Leagues'), navigate('History'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'pop never leaves the stack',
    'App',
    [navigate('History'), navigate('Leagues'), { type: 'pop', count: 5 }],
    'History: History',
  ],
  [
    'pop closes several',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('JoinLeague'), { type: 'pop', count: 2 }],
    'Matches: MatchesList > Leagues',
  ],
  [
    'pop to top',
    'Auth',
    [navigate('EnterMobile'), navigate('Otp'), { type: 'popToTop' }],
    'Auth: Base',
  ],

  // Resets.
  [
    'a reset replaces the active stack',
    'App',
    [navigate('Leagues'), navigate('AddMoney'), reset(['MatchesList', 'QuickCheck'], 1)],
    'Matches: MatchesList > QuickCheck',
  ],
  [
    'a reset of the sign-in stack',
    'Auth',
    [navigate('Otp'), reset(['EnterMobile'], 0)],
    'Auth: EnterMobile',
  ],
  [
    'an entry unknown to the stack gives way to its first route',
    'App',
    [navigate('History'), navigate('AddMoney'), reset(['Wallet', 'QuickCheck'], 1)],
    'History: History > QuickCheck',
  ],
  [
    'a reset by key leaves the other tabs alone',
    'App',
    [
      navigate('Leagues'),
      navigate('Others'),
      reset(['MatchesList'], 0, 'Matches'),
      navigate('Matches'),
    ],
    'Matches: MatchesList',
  ],
])('%s', (_rule, from, steps, expected) => {
  expect(describeFocus(applyActions(from, steps))).toBe(expected);
});

test.each<[string, RootRouteName, NavigationAction[], NavigationAction]>([
  ['a name that nobody knows', 'App', [], navigate('Dashboard')],
  ['a name that every object has', 'App', [], navigate('constructor')],
  ['the route on top without params', 'App', [navigate('Leagues')], navigate('Leagues')],
  ['back at the first entry of the first tab', 'App', [], back],
  ['back at the first entry of the sign-in stack', 'Auth', [], back],
  ['back while the app starts', 'AuthLoading', [], back],
  ['a reset of a stack that does not exist', 'App', [], reset(['MatchesList'], 0, 'MatchesList')],
  ['a reset of a stack that is not shown', 'Auth', [], reset(['MatchesList'], 0, 'Matches')],
  [
    'a reset to a route unknown to the stack',
    'App',
    [navigate('Alerts')],
    reset(['Wallet', 'QuickCheck'], 1),
  ],
  ['the tab that is active', 'App', [navigate('Others')], { type: 'tab', name: 'Others' }],
])('nothing changes for %s', (_case, from, steps, action) => {
  const before = applyActions(from, steps);
  expect(navigationReducer(before, action)).toBe(before);
});

test('returning merges the params into the same entry', () => {
  const before = applyActions('App', [
    navigate('Leagues', { matchId: 1, tab: 'all' }),
    navigate('PickSquad'),
  ]);
  const opened = before.stacks.Matches[1];

  const after = getFocusedRoute(navigationReducer(before, navigate('Leagues', { tab: 'joined' })));
  expect(after).toEqual({ ...opened, params: { matchId: 1, tab: 'joined' } });
  expect(opened?.params).toEqual({ matchId: 1, tab: 'all' });
});

test('a login hands its params to the first screen, a tab by name hands them to nobody', () => {
  expect(
    getFocusedRoute(applyActions('Auth', [navigate('MatchesList', { isNew: true })])).params,
  ).toEqual({
    isNew: true,
  });
  expect(
    getFocusedRoute(applyActions('App', [navigate('History', { isNew: true })])).params,
  ).toBeUndefined();
});

test('every entry has a key of its own, in every life of the app', () => {
  const first = applyActions('App', [navigate('Leagues'), push('Leagues')]);
  const second = navigationReducer(
    navigationReducer(first, navigate('EnterMobile')),
    navigate('MatchesList'),
  );
  const keys = [first, second].flatMap(({ rootRoute, stacks }) =>
    [rootRoute, ...Object.values(stacks).flat()].map(({ key }) => key),
  );
  expect(new Set(keys).size).toBe(keys.length);
});

test.each<[boolean, NavigationAction[]]>([
  [true, []],
  [true, [navigate('History')]],
  [true, [navigate('OthersScreen')]],
  [true, [navigate('Others'), navigate('Wallet')]],
  [false, [navigate('Others'), navigate('WalletOthers')]],
  [false, [navigate('WalletProfile')]],
  [false, [navigate('Leagues')]],
  [false, [navigate('EnterMobile')]],
])('the tab bar shows: %s, after %j', (visible, steps) => {
  expect(isTabBarVisible(applyActions('App', steps))).toBe(visible);
});

test('each stack knows the route that it begins with', () => {
  for (const stack of ['Auth', ...tabs] as const) {
    expect(stackRouteNames[stack]).toContain(initialRouteNames[stack]);
  }
  expect(rootRouteNames[0]).toBe('AuthLoading');
});
