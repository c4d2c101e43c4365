import type { RouteParams, StackReset } from '../NavigationService';
import {
  type StackName,
  type SwitchRoute,
  type TabName,
  firstRoutes,
  stackRoutes,
  switchRoutes,
  tabs,
} from './routes';

export interface Entry {
  /** Tells one entry from every other that there ever was. */
  readonly key: string;
  readonly name: string;
  readonly params?: RouteParams;
  /** The tab that going back leads to, where it is not the entry's own. */
  readonly from?: TabName;
}

/** Where the user is, and what every stack holds. A stack is never empty; its last entry is shown. */
export interface NavigationState {
  readonly shown: Entry & { readonly name: SwitchRoute };
  readonly tab: TabName;
  readonly stacks: Readonly<Record<StackName, readonly Entry[]>>;
}

export type NavigationAction =
  | { type: 'navigate' | 'push' | 'leaveFor'; name: string; params?: RouteParams }
  | { type: 'back' | 'popToTop' }
  | { type: 'pop'; count: number }
  | { type: 'tab'; name: TabName }
  | StackReset;

type Opening = Extract<NavigationAction, { params?: RouteParams }>;

let entriesMade = 0;
const entry = <Name extends string>(name: Name, params?: RouteParams) => ({
  key: `${name}-${++entriesMade}`,
  name,
  ...(params && { params }),
});

/** What the switch shows begins anew each time; what it leaves is forgotten. */
export const initialNavigationState = (route: SwitchRoute): NavigationState => ({
  shown: entry(route),
  tab: 'Matches',
  stacks: {
    Auth: [entry(firstRoutes.Auth)],
    Matches: [entry(firstRoutes.Matches)],
    History: [entry(firstRoutes.History)],
    Alerts: [entry(firstRoutes.Alerts)],
    WalletMain: [entry(firstRoutes.WalletMain)],
    Others: [entry(firstRoutes.Others)],
  },
});

/** A build that must be replaced holds its user. */
const isHeld = (place: NavigationState): boolean => focusedEntry(place).name === 'AppUpdate';

/** The user has passed the start and the sign-in, and links, messages and taps may lead him on. */
export const isSignedInArea = (place: NavigationState): boolean =>
  place.shown.name === 'App' && !isHeld(place);

/** The place after the action; the very same place when the action changes nothing. */
export function navigationReducer(
  place: NavigationState,
  action: NavigationAction,
): NavigationState {
  if (isHeld(place)) return place;
  switch (action.type) {
    case 'navigate':
    case 'push':
      return open(place, action);
    case 'leaveFor':
      return open(closeCurrentFlow(place), action);
    case 'back':
      return back(place);
    case 'pop':
      return leave(place, action.count);
    case 'popToTop':
      return drop(place, Infinity);
    case 'tab':
      return showTab(place, action.name);
    case 'reset':
      return reset(place, action);
  }
}

/** The stack that the user sees, if what the switch shows has any. */
function activeStack({ shown, tab }: NavigationState): StackName | undefined {
  if (shown.name === 'Auth') return 'Auth';
  return shown.name === 'App' ? tab : undefined;
}

export function focusedEntry(place: NavigationState): Entry {
  const stack = activeStack(place);
  return (stack && place.stacks[stack].at(-1)) ?? place.shown;
}

/** Screens that are steps of one piece of work. */
const works = [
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
export function currentFlow(place: NavigationState): readonly Entry[] {
  const stack = activeStack(place);
  const entries = stack ? place.stacks[stack] : [];
  const steps = works.find((names) => names.includes(focusedEntry(place).name)) ?? [];
  const below = entries.slice(0, -1).findLastIndex(({ name }) => !steps.includes(name));
  return entries.slice(below + 1);
}

/** Closes the screen in view, and the steps that have led to it. */
export const closeCurrentFlow = (place: NavigationState): NavigationState =>
  leave(place, currentFlow(place).length);

/** Every screen that is open somewhere. */
export const openScreens = ({ stacks }: NavigationState): readonly Entry[] =>
  Object.values(stacks).flat();

/** Brings an open screen into view, without what lies over it. */
export function revealEntry(place: NavigationState, { key }: Entry): NavigationState {
  const holder = tabs.find((tab) => place.stacks[tab].some((entry) => entry.key === key));
  if (!holder) return place;
  const entries = place.stacks[holder];
  const at = entries.findIndex((entry) => entry.key === key);
  return fill(showTab(place, holder), holder, entries.slice(0, at + 1));
}

const routesWithTabBar = ['MatchesList', 'History', 'Wallet', 'OthersScreen', 'Alerts'];

export const hasTabBar = ({ name }: Entry): boolean => routesWithTabBar.includes(name);

export const isTabBarVisible = (place: NavigationState): boolean =>
  place.shown.name === 'App' && hasTabBar(focusedEntry(place));

const takes = (stack: StackName, name: string): boolean => stackRoutes[stack].includes(name);

function open(place: NavigationState, action: Opening): NavigationState {
  const taken = openInside(place, action);
  if (taken) return taken;

  const route = switchRoutes.find((name) => name === action.name);
  if (route) return route === place.shown.name ? place : initialNavigationState(route);

  for (const other of switchRoutes) {
    const opened = other !== place.shown.name && openInside(initialNavigationState(other), action);
    if (opened) return opened;
  }
  return place;
}

/** Opened in the middle of something. Whoever goes back from them goes on there, whatever tab it is in. */
const asides = [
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
function openInside(place: NavigationState, action: Opening): NavigationState | undefined {
  const active = activeStack(place);
  if (!active) return undefined;
  if (takes(active, action.name)) return enter(place, active, action);
  if (active === 'Auth') return undefined;

  const tab = tabs.find((name) => name === action.name);
  if (tab) return showTab(place, tab);
  const holder = tabs.find((name) => takes(name, action.name));
  if (!holder) return undefined;
  const opened = enter(showTab(place, holder), holder, action);
  if (!asides.includes(action.name)) return opened;
  const entries = opened.stacks[holder];
  return fill(opened, holder, [...entries.slice(0, -1), { ...entries.at(-1)!, from: active }]);
}

/**
 * Where the way begins on which the user is. A match that was opened over another one, as from a chat,
 * begins one of its own: what has been done for the other match stays below it as it was.
 */
function startOfWay(entries: readonly Entry[]): number {
  const matches = entries.flatMap(({ name }, at) => (name === 'Leagues' ? [at] : []));
  return matches.length > 1 ? matches.at(-1)! : 0;
}

/**
 * Returns to the lowest entry of that name with the new params merged in, or puts a new entry on top.
 * Of what lies below the user's way, only the stack's first entry is returned to.
 */
function enter(
  place: NavigationState,
  stack: StackName,
  { type, name, params }: Opening,
): NavigationState {
  const entries = place.stacks[stack];
  const start = startOfWay(entries);
  const isMeant = (each: Entry, at: number) => each.name === name && (at === 0 || at >= start);
  const at = type === 'push' ? -1 : entries.findIndex(isMeant);
  const found = entries[at];
  if (!found) return fill(place, stack, [...entries, entry(name, params)]);
  if (!params && at === entries.length - 1) return place;

  const merged = params ? { ...found, params: { ...found.params, ...params } } : found;
  return fill(place, stack, [...entries.slice(0, at), merged]);
}

function back(place: NavigationState): NavigationState {
  const shorter = leave(place, 1);
  if (shorter !== place || place.shown.name !== 'App') return shorter;
  return showTab(place, 'Matches');
}

/** Drops entries, and leads to where the lowest of them was opened. */
function leave(place: NavigationState, count: number): NavigationState {
  const shorter = drop(place, count);
  const left = new Set(openScreens(shorter));
  const from = openScreens(place).find((entry) => !left.has(entry) && entry.from)?.from;
  return from ? showTab(shorter, from) : shorter;
}

function drop(place: NavigationState, count: number): NavigationState {
  const stack = activeStack(place);
  if (!stack) return place;
  const entries = place.stacks[stack];
  const left = Math.max(1, entries.length - count);
  return left < entries.length ? fill(place, stack, entries.slice(0, left)) : place;
}

/** An entry that the stack does not know gives way to the stack's first route; the one shown must be known. */
function reset(place: NavigationState, { key, index, routes }: StackReset): NavigationState {
  const active = activeStack(place);
  const stack =
    key === undefined || key === active
      ? active
      : tabs.find((tab) => tab === key && place.shown.name === 'App');
  const shown = routes[index];
  if (!stack || !shown || !takes(stack, shown.name)) return place;

  const entries = routes
    .slice(0, index + 1)
    .map(({ name, params }) =>
      takes(stack, name) ? entry(name, params) : entry(firstRoutes[stack]),
    );
  return fill(place, stack, entries);
}

/** What was left open there no longer leads back to another tab: the user has come here by himself. */
function showTab(place: NavigationState, tab: TabName): NavigationState {
  if (tab === place.tab) return place;
  const shown = { ...place, tab };
  const entries = place.stacks[tab];
  if (!entries.some(({ from }) => from)) return shown;
  return fill(
    shown,
    tab,
    entries.map((each) => (each.from ? { ...each, from: undefined } : each)),
  );
}

const fill = (
  place: NavigationState,
  stack: StackName,
  entries: readonly Entry[],
): NavigationState => ({
  ...place,
  stacks: { ...place.stacks, [stack]: entries },
});
