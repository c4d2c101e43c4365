import type { RouteParams, StackReset } from '../NavigationService';
import {
  type RootRouteName,
  type StackName,
  type TabName,
  initialRouteNames,
  rootRouteNames,
  stackRouteNames,
  tabs,
} from './routes';

export interface Route {
  /** Unique for as long as the app runs. */
  readonly key: string;
  readonly name: string;
  readonly params?: RouteParams;
  /** Set if "back" leads to another tab than the route's own. */
  readonly openedFrom?: TabName;
}

/** No stack is ever empty. Its last route is the visible one. */
export interface NavigationState {
  readonly rootRoute: Route & { readonly name: RootRouteName };
  readonly tab: TabName;
  readonly stacks: Readonly<Record<StackName, readonly Route[]>>;
}

export type NavigationAction =
  | { type: 'navigate' | 'push' | 'leaveFor'; name: string; params?: RouteParams }
  | { type: 'back' | 'popToTop' }
  | { type: 'pop'; count: number }
  | { type: 'tab'; name: TabName }
  | StackReset;

type NavigateAction = Extract<NavigationAction, { params?: RouteParams }>;

let createdRoutes = 0;
const createRoute = <Name extends string>(name: Name, params?: RouteParams) => ({
  key: `${name}-${++createdRoutes}`,
  name,
  ...(params && { params }),
});

/** Creates new stacks. Those of the previous root route are lost. */
export const getInitialNavigationState = (route: RootRouteName): NavigationState => ({
  rootRoute: createRoute(route),
  tab: 'Matches',
  stacks: {
    Auth: [createRoute(initialRouteNames.Auth)],
    Matches: [createRoute(initialRouteNames.Matches)],
    History: [createRoute(initialRouteNames.History)],
    Alerts: [createRoute(initialRouteNames.Alerts)],
    WalletMain: [createRoute(initialRouteNames.WalletMain)],
    Others: [createRoute(initialRouteNames.Others)],
  },
});

/** Users of an outdated build cannot leave this screen. */
const isUpdateForced = (state: NavigationState): boolean =>
  getFocusedRoute(state).name === 'AppUpdate';

/**
 * False during the start, the sign-in and a forced update. Links, push messages and taps must not
 * navigate then.
 */
export const isSignedInArea = (state: NavigationState): boolean =>
  state.rootRoute.name === 'App' && !isUpdateForced(state);

/** Returns the same object if the action changes nothing. */
export function navigationReducer(
  state: NavigationState,
  action: NavigationAction,
): NavigationState {
  if (isUpdateForced(state)) return state;
  switch (action.type) {
    case 'navigate':
    case 'push':
      return navigate(state, action);
    case 'leaveFor':
      return navigate(closeCurrentFlow(state), action);
    case 'back':
      return goBack(state);
    case 'pop':
      return pop(state, action.count);
    case 'popToTop':
      return popInStack(state, Infinity);
    case 'tab':
      return switchTab(state, action.name);
    case 'reset':
      return resetStack(state, action);
  }
}

/** Undefined if the root route has no stacks. */
function getActiveStack({ rootRoute, tab }: NavigationState): StackName | undefined {
  if (rootRoute.name === 'Auth') return 'Auth';
  return rootRoute.name === 'App' ? tab : undefined;
}

export function getFocusedRoute(state: NavigationState): Route {
  const stack = getActiveStack(state);
  return (stack && state.stacks[stack].at(-1)) ?? state.rootRoute;
}

/** Each list contains the steps of one flow. */
const flows = [
  [
    'PrivateLeagueName',
    'SelectPrivateLeague',
    'PickPrivateLeagueSquad',
    'CreatePrivateLeague',
    'LeagueInvite',
  ],
  ['PickSquad', 'SuperSub'],
  ['Clubs', 'ClubDetail'],
  ['KycAadhaar', 'KycAadhaarOtp', 'KycAadharCamera'],
];

/** The focused route, and the earlier steps of its flow directly below it. */
export function getCurrentFlow(state: NavigationState): readonly Route[] {
  const stack = getActiveStack(state);
  const routes = stack ? state.stacks[stack] : [];
  const flow = flows.find((names) => names.includes(getFocusedRoute(state).name)) ?? [];
  const lastOutside = routes.slice(0, -1).findLastIndex(({ name }) => !flow.includes(name));
  return routes.slice(lastOutside + 1);
}

export const closeCurrentFlow = (state: NavigationState): NavigationState =>
  pop(state, getCurrentFlow(state).length);

export const getOpenRoutes = ({ stacks }: NavigationState): readonly Route[] =>
  Object.values(stacks).flat();

/** Gives an open route the focus, and closes the routes above it. */
export function focusRoute(state: NavigationState, { key }: Route): NavigationState {
  const tabWithRoute = tabs.find((tab) => state.stacks[tab].some((route) => route.key === key));
  if (!tabWithRoute) return state;
  const routes = state.stacks[tabWithRoute];
  const index = routes.findIndex((route) => route.key === key);
  return withStack(switchTab(state, tabWithRoute), tabWithRoute, routes.slice(0, index + 1));
}

const routesWithTabBar = ['MatchesList', 'History', 'Wallet', 'OthersScreen', 'Alerts'];

export const hasTabBar = ({ name }: Route): boolean => routesWithTabBar.includes(name);

export const isTabBarVisible = (state: NavigationState): boolean =>
  state.rootRoute.name === 'App' && hasTabBar(getFocusedRoute(state));

const hasRoute = (stack: StackName, name: string): boolean => stackRouteNames[stack].includes(name);

function navigate(state: NavigationState, action: NavigateAction): NavigationState {
  const nextState = navigateWithinRoot(state, action);
  if (nextState) return nextState;

  const route = rootRouteNames.find((name) => name === action.name);
  if (route) return route === state.rootRoute.name ? state : getInitialNavigationState(route);

  for (const rootRouteName of rootRouteNames) {
    const opened =
      rootRouteName !== state.rootRoute.name &&
      navigateWithinRoot(getInitialNavigationState(rootRouteName), action);
    if (opened) return opened;
  }
  return state;
}

/** If these open in another tab, "back" returns to the tab where the user was. */
const returningRoutes = [
  'AddMoney',
  'CreateArticle',
  'EditProfile',
  'Kyc',
  'KycAadhaar',
  'Leagues',
  'OtherUserProfile',
  'PrivateLeagueName',
  'QuickCheck',
  'ShareEarnPerqs',
  'StaticWebView',
  'YourAcademy',
];

/**
 * Looks for the route in the active stack, then among the names of the tabs, then in the other
 * tabs' stacks.
 */
function navigateWithinRoot(
  state: NavigationState,
  action: NavigateAction,
): NavigationState | undefined {
  const activeStack = getActiveStack(state);
  if (!activeStack) return undefined;
  if (hasRoute(activeStack, action.name)) return navigateInStack(state, activeStack, action);
  if (activeStack === 'Auth') return undefined;

  const tab = tabs.find((name) => name === action.name);
  if (tab) return switchTab(state, tab);
  const tabWithRoute = tabs.find((name) => hasRoute(name, action.name));
  if (!tabWithRoute) return undefined;
  const opened = navigateInStack(switchTab(state, tabWithRoute), tabWithRoute, action);
  if (!returningRoutes.includes(action.name)) return opened;
  const routes = opened.stacks[tabWithRoute];
  return withStack(opened, tabWithRoute, [
    ...routes.slice(0, -1),
    { ...routes.at(-1)!, openedFrom: activeStack },
  ]);
}

/**
 * Returns the index from which `navigate` may return to an open route. If a match was opened on top
 * of another one, for example from a chat, the screens of the first match stay as they are.
 */
function findMatchStart(routes: readonly Route[]): number {
  const matches = routes.flatMap(({ name }, index) => (name === 'Leagues' ? [index] : []));
  return matches.length > 1 ? matches.at(-1)! : 0;
}

/**
 * Returns to the lowest open route of that name and merges the params, or adds a new route on top.
 * See `findMatchStart` for the exception.
 */
function navigateInStack(
  state: NavigationState,
  stack: StackName,
  { type, name, params }: NavigateAction,
): NavigationState {
  const routes = state.stacks[stack];
  const matchStart = findMatchStart(routes);
  const canReturnTo = (route: Route, position: number) =>
    route.name === name && (position === 0 || position >= matchStart);
  const index = type === 'push' ? -1 : routes.findIndex(canReturnTo);
  const found = routes[index];
  if (!found) return withStack(state, stack, [...routes, createRoute(name, params)]);
  if (!params && index === routes.length - 1) return state;

  const merged = params ? { ...found, params: { ...found.params, ...params } } : found;
  return withStack(state, stack, [...routes.slice(0, index), merged]);
}

function goBack(state: NavigationState): NavigationState {
  const popped = pop(state, 1);
  if (popped !== state || state.rootRoute.name !== 'App') return popped;
  return switchTab(state, 'Matches');
}

/** Closes routes, then returns to the tab from which the lowest of them was opened. */
function pop(state: NavigationState, count: number): NavigationState {
  const popped = popInStack(state, count);
  const remaining = new Set(getOpenRoutes(popped));
  const from = getOpenRoutes(state).find(
    (route) => !remaining.has(route) && route.openedFrom,
  )?.openedFrom;
  return from ? switchTab(popped, from) : popped;
}

function popInStack(state: NavigationState, count: number): NavigationState {
  const stack = getActiveStack(state);
  if (!stack) return state;
  const routes = state.stacks[stack];
  const remaining = Math.max(1, routes.length - count);
  return remaining < routes.length ? withStack(state, stack, routes.slice(0, remaining)) : state;
}

/**
 * Replaces routes that the stack doesn't have with its initial route. Does nothing if the focused
 * route is one of these.
 */
function resetStack(state: NavigationState, { key, index, routes }: StackReset): NavigationState {
  const activeStack = getActiveStack(state);
  const stack =
    key === undefined || key === activeStack
      ? activeStack
      : tabs.find((tab) => tab === key && state.rootRoute.name === 'App');
  const focused = routes[index];
  if (!stack || !focused || !hasRoute(stack, focused.name)) return state;

  const newRoutes = routes
    .slice(0, index + 1)
    .map(({ name, params }) =>
      hasRoute(stack, name) ? createRoute(name, params) : createRoute(initialRouteNames[stack]),
    );
  return withStack(state, stack, newRoutes);
}

/** Clears `openedFrom` in the new tab, since the user has now come there directly. */
function switchTab(state: NavigationState, tab: TabName): NavigationState {
  if (tab === state.tab) return state;
  const switched = { ...state, tab };
  const routes = state.stacks[tab];
  if (!routes.some(({ openedFrom }) => openedFrom)) return switched;
  return withStack(
    switched,
    tab,
    routes.map((route) => (route.openedFrom ? { ...route, openedFrom: undefined } : route)),
  );
}

const withStack = (
  state: NavigationState,
  stack: StackName,
  routes: readonly Route[],
): NavigationState => ({
  ...state,
  stacks: { ...state.stacks, [stack]: routes },
});
