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

/** For example "Matches: MatchesList > Leagues". */
function describeFocus(state: NavigationState): string {
  const { rootRoute, tab, stacks } = state;
  if (rootRoute.name !== 'App' && rootRoute.name !== 'Auth') return rootRoute.name;
  const stack = rootRoute.name === 'Auth' ? 'Auth' : tab;
  return `${stack}: ${stacks[stack].map(({ name }) => name).join(' > ')}`;
}

test.each<[string, RootRouteName, NavigationAction[], string]>([
  // Routes of the active stack.
  ['navigate opens a route', 'App', [navigate('Leagues')], 'Matches: MatchesList > Leagues'],
  [
    'navigate returns to an open route and closes those above it',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('Leagues')],
    'Matches: MatchesList > Leagues',
  ],
  [
    'navigate returns to the lowest route of that name',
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
    'navigate does not return to screens of another match',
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
    'navigate returns home from a second match',
    'App',
    [navigate('Leagues'), push('Leagues'), navigate('MatchesList')],
    'Matches: MatchesList',
  ],
  [
    'push opens a second route of that name',
    'App',
    [navigate('Leagues'), push('Leagues')],
    'Matches: MatchesList > Leagues > Leagues',
  ],
  [
    'navigate stays in the active tab if that has the route',
    'App',
    [navigate('WalletMain'), navigate('AddMoney')],
    'WalletMain: Wallet > AddMoney',
  ],
  [
    'navigate stays in Auth if that has the route',
    'Auth',
    [navigate('SelectState')],
    'Auth: Base > SelectState',
  ],

  // Tabs by name.
  [
    'the name of a tab opens it with its open routes',
    'App',
    [navigate('Leagues'), navigate('Others'), navigate('Matches')],
    'Matches: MatchesList > Leagues',
  ],
  ['"Alerts" opens the tab, not its first route', 'App', [navigate('Alerts')], 'Alerts: Alerts'],

  // Routes of other tabs.
  ['"Wallet" opens the wallet tab', 'App', [navigate('Wallet')], 'WalletMain: Wallet'],
  [
    'navigate returns to an open route in another tab',
    'App',
    [navigate('WalletMain'), navigate('AddMoney'), navigate('Matches'), navigate('Wallet')],
    'WalletMain: Wallet',
  ],
  [
    'a route that the active tab lacks opens in the first tab that has it',
    'App',
    [navigate('Alerts'), navigate('QuickCheck')],
    'Matches: MatchesList > QuickCheck',
  ],
  [
    'pop returns from the identity check to a league opened from a chat',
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
    'back returns from a deposit to a league opened from a chat',
    'App',
    [navigate('Alerts'), navigate('Leagues'), navigate('JoinLeague'), navigate('AddMoney'), back],
    'Alerts: Alerts > Leagues > JoinLeague',
  ],
  [
    'back returns from the articles to the match history',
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
    'back returns from a tapped message to an open deposit',
    'App',
    [{ type: 'tab', name: 'WalletMain' }, navigate('AddMoney'), navigate('OtherUserProfile'), back],
    'WalletMain: Wallet > AddMoney',
  ],
  [
    'back stays in the tab if the user has opened the tab directly',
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

  // leaveFor.
  [
    'leaveFor opens the chats after joining a club',
    'App',
    [navigate('Clubs'), navigate('ClubDetail'), leaveFor('Alerts')],
    'Alerts: Alerts',
  ],
  [
    'leaveFor closes all steps of joining a club',
    'App',
    [navigate('Leagues'), navigate('Clubs'), navigate('ClubDetail'), leaveFor('Alerts'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'leaveFor shows a private league in the tab where its match was opened',
    'App',
    ['History', 'Leagues', 'PrivateLeagueName', 'SelectPrivateLeague', 'CreatePrivateLeague']
      .map((name) => navigate(name))
      .concat(leaveFor('LeagueInvite'), leaveFor('LeagueDetails')),
    'History: History > Leagues > LeagueDetails',
  ],
  [
    'leaveFor closes only the screen if it belongs to no flow',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('JoinLeague'), leaveFor('Alerts'), back],
    'Matches: MatchesList > Leagues > PickSquad',
  ],

  // Root routes.
  ['navigate opens a root route', 'AuthLoading', [navigate('App')], 'Matches: MatchesList'],
  [
    'navigate to the current root route changes nothing',
    'App',
    [navigate('Leagues'), navigate('App')],
    'Matches: MatchesList > Leagues',
  ],
  [
    'a logout opens the sign-in stack',
    'App',
    [navigate('EnterMobile')],
    'Auth: Base > EnterMobile',
  ],
  [
    'nothing leaves a forced update, not even a logout',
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
  [
    'a sign-in opens the main app',
    'Auth',
    [navigate('EnterMobile'), navigate('MatchesList')],
    'Matches: MatchesList',
  ],
  ['a survey before the sign-in is a root route', 'AuthLoading', [navigate('Survey')], 'Survey'],
  [
    'a survey in the app is a route of the tab',
    'App',
    [navigate('Survey')],
    'Matches: MatchesList > Survey',
  ],
  [
    'a new session starts with new stacks',
    'App',
    [navigate('Leagues'), navigate('Others'), navigate('EnterMobile'), navigate('MatchesList')],
    'Matches: MatchesList',
  ],

  // Back and pop.
  [
    'back closes the top route',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'back at the first route of another tab opens the first tab',
    'App',
    [navigate('Leagues'), navigate('History'), back],
    'Matches: MatchesList > Leagues',
  ],
  [
    'pop never closes the first route',
    'App',
    [navigate('History'), navigate('Leagues'), { type: 'pop', count: 5 }],
    'History: History',
  ],
  [
    'pop closes several routes',
    'App',
    [navigate('Leagues'), navigate('PickSquad'), navigate('JoinLeague'), { type: 'pop', count: 2 }],
    'Matches: MatchesList > Leagues',
  ],
  [
    'popToTop closes all but the first route',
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
    'a reset replaces the sign-in stack',
    'Auth',
    [navigate('Otp'), reset(['EnterMobile'], 0)],
    'Auth: EnterMobile',
  ],
  [
    'a reset replaces unknown routes with the first one of the stack',
    'App',
    [navigate('History'), navigate('AddMoney'), reset(['Wallet', 'QuickCheck'], 1)],
    'History: History > QuickCheck',
  ],
  [
    'a reset by key changes only that tab',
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
  ['an unknown name', 'App', [], navigate('Dashboard')],
  ['a name that every object has as a property', 'App', [], navigate('constructor')],
  ['the focused route without params', 'App', [navigate('Leagues')], navigate('Leagues')],
  ['back at the first route of the first tab', 'App', [], back],
  ['back at the first route of the sign-in stack', 'Auth', [], back],
  ['back while the app starts', 'AuthLoading', [], back],
  ['a reset of a stack that does not exist', 'App', [], reset(['MatchesList'], 0, 'MatchesList')],
  ['a reset of a stack that is hidden', 'Auth', [], reset(['MatchesList'], 0, 'Matches')],
  [
    'a reset to a route that the stack lacks',
    'App',
    [navigate('Alerts')],
    reset(['Wallet', 'QuickCheck'], 1),
  ],
  ['the active tab', 'App', [navigate('Others')], { type: 'tab', name: 'Others' }],
])('nothing changes for %s', (_case, from, steps, action) => {
  const before = applyActions(from, steps);
  expect(navigationReducer(before, action)).toBe(before);
});

test('returning to a route merges the params', () => {
  const before = applyActions('App', [
    navigate('Leagues', { matchId: 1, tab: 'all' }),
    navigate('PickSquad'),
  ]);
  const opened = before.stacks.Matches[1];

  const after = getFocusedRoute(navigationReducer(before, navigate('Leagues', { tab: 'joined' })));
  expect(after).toEqual({ ...opened, params: { matchId: 1, tab: 'joined' } });
  expect(opened?.params).toEqual({ matchId: 1, tab: 'all' });
});

test('the first screen after a sign-in gets the params, a tab does not', () => {
  expect(
    getFocusedRoute(applyActions('Auth', [navigate('MatchesList', { isNew: true })])).params,
  ).toEqual({
    isNew: true,
  });
  expect(
    getFocusedRoute(applyActions('App', [navigate('History', { isNew: true })])).params,
  ).toBeUndefined();
});

test('every route has a unique key, even after a new sign-in', () => {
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
])('isTabBarVisible is %s after %j', (visible, steps) => {
  expect(isTabBarVisible(applyActions('App', steps))).toBe(visible);
});

test('each stack has its initial route', () => {
  for (const stack of ['Auth', ...tabs] as const) {
    expect(stackRouteNames[stack]).toContain(initialRouteNames[stack]);
  }
  expect(rootRouteNames[0]).toBe('AuthLoading');
});
