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
  /** Tells one entry from every other that there ever was. */
  readonly key: string;
  readonly name: string;
  readonly params?: RouteParams;
  /** The tab that going back leads to, where it is not the entry's own. */
  readonly openedFrom?: TabName;
}

/** Where the user is, and what every stack holds. A stack is never empty; its last entry is shown. */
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

/** What the switch shows begins anew each time; what it leaves is forgotten. */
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

/** A build that must be replaced holds its user. */
const isUpdateForced = (state: NavigationState): boolean =>
  getFocusedRoute(state).name === 'AppUpdate';

/** The user has passed the start and the sign-in, and links, messages and taps may lead him on. */
export const isSignedInArea = (state: NavigationState): boolean =>
  state.rootRoute.name === 'App' && !isUpdateForced(state);

/** The place after the action; the very same place when the action changes nothing. */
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

/** The stack that the user sees, if what the switch shows has any. */
function getActiveStack({ rootRoute, tab }: NavigationState): StackName | undefined {
  if (rootRoute.name === 'Auth') return 'Auth';
  return rootRoute.name === 'App' ? tab : undefined;
}

export function getFocusedRoute(state: NavigationState): Route {
  const stack = getActiveStack(state);
  return (stack && state.stacks[stack].at(-1)) ?? state.rootRoute;
}

/** Screens that are steps of one piece of work. */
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

/** The screen in view, and the steps below it that have led there. */
export function getCurrentFlow(state: NavigationState): readonly Route[] {
  const stack = getActiveStack(state);
  const routes = stack ? state.stacks[stack] : [];
  const flow = flows.find((names) => names.includes(getFocusedRoute(state).name)) ?? [];
  const lastOutside = routes.slice(0, -1).findLastIndex(({ name }) => !flow.includes(name));
  return routes.slice(lastOutside + 1);
}

/** Closes the screen in view, and the steps that have led to it. */
export const closeCurrentFlow = (state: NavigationState): NavigationState =>
  pop(state, getCurrentFlow(state).length);

/** Every screen that is open somewhere. */
export const getOpenRoutes = ({ stacks }: NavigationState): readonly Route[] =>
  Object.values(stacks).flat();

/** Brings an open screen into view, without what lies over it. */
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

/** Opened in the middle of something. Whoever goes back from them goes on there, whatever tab it is in. */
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

/** Within what the switch shows: the active stack first, then the tabs by name, then the other tabs' stacks. */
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
 * Where the way begins on which the user is. A match that was opened over another one, as from a chat,
 * begins one of its own: what has been done for the other match stays below it as it was.
 */
function findMatchStart(routes: readonly Route[]): number {
  const matches = routes.flatMap(({ name }, index) => (name === 'Leagues' ? [index] : []));
  return matches.length > 1 ? matches.at(-1)! : 0;
}

/**
 * Returns to the lowest entry of that name with the new params merged in, or puts a new entry on top.
 * Of what lies below the user's way, only the stack's first entry is returned to.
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

/** Drops entries, and leads to where the lowest of them was opened. */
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

/** An entry that the stack does not know gives way to the stack's first route; the one shown must be known. */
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

/** What was left open there no longer leads back to another tab: the user has come here by himself. */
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
