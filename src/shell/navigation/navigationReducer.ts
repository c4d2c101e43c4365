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
const isUpdateForced = (place: NavigationState): boolean =>
  getFocusedRoute(place).name === 'AppUpdate';

/** The user has passed the start and the sign-in, and links, messages and taps may lead him on. */
export const isSignedInArea = (place: NavigationState): boolean =>
  place.rootRoute.name === 'App' && !isUpdateForced(place);

/** The place after the action; the very same place when the action changes nothing. */
export function navigationReducer(
  place: NavigationState,
  action: NavigationAction,
): NavigationState {
  if (isUpdateForced(place)) return place;
  switch (action.type) {
    case 'navigate':
    case 'push':
      return navigate(place, action);
    case 'leaveFor':
      return navigate(closeCurrentFlow(place), action);
    case 'back':
      return goBack(place);
    case 'pop':
      return pop(place, action.count);
    case 'popToTop':
      return popInStack(place, Infinity);
    case 'tab':
      return switchTab(place, action.name);
    case 'reset':
      return resetStack(place, action);
  }
}

/** The stack that the user sees, if what the switch shows has any. */
function getActiveStack({ rootRoute, tab }: NavigationState): StackName | undefined {
  if (rootRoute.name === 'Auth') return 'Auth';
  return rootRoute.name === 'App' ? tab : undefined;
}

export function getFocusedRoute(place: NavigationState): Route {
  const stack = getActiveStack(place);
  return (stack && place.stacks[stack].at(-1)) ?? place.rootRoute;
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
export function getCurrentFlow(place: NavigationState): readonly Route[] {
  const stack = getActiveStack(place);
  const entries = stack ? place.stacks[stack] : [];
  const steps = flows.find((names) => names.includes(getFocusedRoute(place).name)) ?? [];
  const below = entries.slice(0, -1).findLastIndex(({ name }) => !steps.includes(name));
  return entries.slice(below + 1);
}

/** Closes the screen in view, and the steps that have led to it. */
export const closeCurrentFlow = (place: NavigationState): NavigationState =>
  pop(place, getCurrentFlow(place).length);

/** Every screen that is open somewhere. */
export const getOpenRoutes = ({ stacks }: NavigationState): readonly Route[] =>
  Object.values(stacks).flat();

/** Brings an open screen into view, without what lies over it. */
export function focusRoute(place: NavigationState, { key }: Route): NavigationState {
  const holder = tabs.find((tab) => place.stacks[tab].some((entry) => entry.key === key));
  if (!holder) return place;
  const entries = place.stacks[holder];
  const at = entries.findIndex((entry) => entry.key === key);
  return withStack(switchTab(place, holder), holder, entries.slice(0, at + 1));
}

const routesWithTabBar = ['MatchesList', 'History', 'Wallet', 'OthersScreen', 'Alerts'];

export const hasTabBar = ({ name }: Route): boolean => routesWithTabBar.includes(name);

export const isTabBarVisible = (place: NavigationState): boolean =>
  place.rootRoute.name === 'App' && hasTabBar(getFocusedRoute(place));

const hasRoute = (stack: StackName, name: string): boolean => stackRouteNames[stack].includes(name);

function navigate(place: NavigationState, action: NavigateAction): NavigationState {
  const taken = navigateWithinRoot(place, action);
  if (taken) return taken;

  const route = rootRouteNames.find((name) => name === action.name);
  if (route) return route === place.rootRoute.name ? place : getInitialNavigationState(route);

  for (const other of rootRouteNames) {
    const opened =
      other !== place.rootRoute.name &&
      navigateWithinRoot(getInitialNavigationState(other), action);
    if (opened) return opened;
  }
  return place;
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
  place: NavigationState,
  action: NavigateAction,
): NavigationState | undefined {
  const active = getActiveStack(place);
  if (!active) return undefined;
  if (hasRoute(active, action.name)) return navigateInStack(place, active, action);
  if (active === 'Auth') return undefined;

  const tab = tabs.find((name) => name === action.name);
  if (tab) return switchTab(place, tab);
  const holder = tabs.find((name) => hasRoute(name, action.name));
  if (!holder) return undefined;
  const opened = navigateInStack(switchTab(place, holder), holder, action);
  if (!returningRoutes.includes(action.name)) return opened;
  const entries = opened.stacks[holder];
  return withStack(opened, holder, [
    ...entries.slice(0, -1),
    { ...entries.at(-1)!, openedFrom: active },
  ]);
}

/**
 * Where the way begins on which the user is. A match that was opened over another one, as from a chat,
 * begins one of its own: what has been done for the other match stays below it as it was.
 */
function findMatchStart(entries: readonly Route[]): number {
  const matches = entries.flatMap(({ name }, at) => (name === 'Leagues' ? [at] : []));
  return matches.length > 1 ? matches.at(-1)! : 0;
}

/**
 * Returns to the lowest entry of that name with the new params merged in, or puts a new entry on top.
 * Of what lies below the user's way, only the stack's first entry is returned to.
 */
function navigateInStack(
  place: NavigationState,
  stack: StackName,
  { type, name, params }: NavigateAction,
): NavigationState {
  const entries = place.stacks[stack];
  const start = findMatchStart(entries);
  const isMeant = (each: Route, at: number) => each.name === name && (at === 0 || at >= start);
  const at = type === 'push' ? -1 : entries.findIndex(isMeant);
  const found = entries[at];
  if (!found) return withStack(place, stack, [...entries, createRoute(name, params)]);
  if (!params && at === entries.length - 1) return place;

  const merged = params ? { ...found, params: { ...found.params, ...params } } : found;
  return withStack(place, stack, [...entries.slice(0, at), merged]);
}

function goBack(place: NavigationState): NavigationState {
  const shorter = pop(place, 1);
  if (shorter !== place || place.rootRoute.name !== 'App') return shorter;
  return switchTab(place, 'Matches');
}

/** Drops entries, and leads to where the lowest of them was opened. */
function pop(place: NavigationState, count: number): NavigationState {
  const shorter = popInStack(place, count);
  const left = new Set(getOpenRoutes(shorter));
  const from = getOpenRoutes(place).find(
    (entry) => !left.has(entry) && entry.openedFrom,
  )?.openedFrom;
  return from ? switchTab(shorter, from) : shorter;
}

function popInStack(place: NavigationState, count: number): NavigationState {
  const stack = getActiveStack(place);
  if (!stack) return place;
  const entries = place.stacks[stack];
  const left = Math.max(1, entries.length - count);
  return left < entries.length ? withStack(place, stack, entries.slice(0, left)) : place;
}

/** An entry that the stack does not know gives way to the stack's first route; the one shown must be known. */
function resetStack(place: NavigationState, { key, index, routes }: StackReset): NavigationState {
  const active = getActiveStack(place);
  const stack =
    key === undefined || key === active
      ? active
      : tabs.find((tab) => tab === key && place.rootRoute.name === 'App');
  const shown = routes[index];
  if (!stack || !shown || !hasRoute(stack, shown.name)) return place;

  const entries = routes
    .slice(0, index + 1)
    .map(({ name, params }) =>
      hasRoute(stack, name) ? createRoute(name, params) : createRoute(initialRouteNames[stack]),
    );
  return withStack(place, stack, entries);
}

/** What was left open there no longer leads back to another tab: the user has come here by himself. */
function switchTab(place: NavigationState, tab: TabName): NavigationState {
  if (tab === place.tab) return place;
  const shown = { ...place, tab };
  const entries = place.stacks[tab];
  if (!entries.some(({ openedFrom }) => openedFrom)) return shown;
  return withStack(
    shown,
    tab,
    entries.map((each) => (each.openedFrom ? { ...each, openedFrom: undefined } : each)),
  );
}

const withStack = (
  place: NavigationState,
  stack: StackName,
  entries: readonly Route[],
): NavigationState => ({
  ...place,
  stacks: { ...place.stacks, [stack]: entries },
});
