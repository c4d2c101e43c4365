import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

import {
  dropLeavePrompt,
  type FocusChange,
  leavePromptOf,
  type Navigation,
  type NavigationEvent,
  type RootNavigator,
} from '../NavigationService';
import { continuesSameSquad } from './continuesSameSquad';
import {
  type Entry,
  type NavigationAction,
  type NavigationState,
  closeCurrentFlow,
  currentFlow,
  focusedEntry,
  initialNavigationState,
  isSignedInArea,
  navigationReducer,
  openScreens,
  revealEntry,
} from './rules';

let place = initialNavigationState('AuthLoading');
let lastAction: FocusChange['action'] = 'navigate';
const watchers = new Set<() => void>();

export const getNavigationState = (): NavigationState => place;

export const hasSwitchedTab = (): boolean => lastAction === 'tab';

const isFocused = (key: string): boolean => focusedEntry(place).key === key;

/** Whether the screen is in the tab that is open, be it under others. */
export const isInOpenTab = (key: string): boolean =>
  place.stacks[place.tab].some((entry) => entry.key === key);

function go(next: NavigationState): void {
  place = next;
  watchers.forEach((watcher) => watcher());
}

/** Where the squad is being picked that somebody asks for again, as by accepting a challenge. */
function openSquad(action: NavigationAction): Entry | undefined {
  if (action.type !== 'navigate' || action.name !== 'PickSquad') return undefined;
  return openScreens(place).findLast(
    ({ key, name, params }) =>
      name === action.name && continuesSameSquad(key, params, action.params),
  );
}

const isUnsaved = ({ key }: Entry): boolean => leavePromptOf(key) !== undefined;

/** Whether a screen still has the work that it held. Only that of a squad can give way to another. */
const holdsWork = (held: Entry, next?: Entry): boolean =>
  !!next && (held.name !== 'PickSquad' || continuesSameSquad(held.key, held.params, next.params));

/**
 * Answers whether anything changed. Where the way would close unsaved work, its screen comes into view and
 * asks first, unless it is the `own` work of whoever leads on. The end of the session asks nobody.
 */
export function dispatchNavigation(action: NavigationAction, own: readonly Entry[] = []): boolean {
  const squad = openSquad(action);
  const next = navigationReducer(squad ? revealEntry(place, squad) : place, action);
  if (next === place) return false;
  if (focusedEntry(next).name === 'AppUpdate' && openScreens(place).some(isUnsaved)) {
    holdLater(action);
    return false;
  }
  const kept = new Map([...openScreens(next), ...own].map((entry) => [entry.key, entry]));
  // The topmost one, since those above it would be closed before the user has answered.
  const lost = openScreens(place).findLast(
    (entry) => isUnsaved(entry) && !holdsWork(entry, kept.get(entry.key)),
  );
  if (lost && next.shown === place.shown) {
    // What was to be left has ended, whatever the answer.
    const hasEnded = action.type === 'leaveFor' && own.length > 0;
    if (hasEnded) askFirst(lost, closeCurrentFlow(place), { ...action, type: 'navigate' });
    else askFirst(lost, place, action);
    return true;
  }
  lastAction = action.type === 'leaveFor' ? 'navigate' : action.type;
  if (!isFocused(focusedEntry(next).key)) Keyboard.dismiss();
  go(next);
  return true;
}

function askFirst(lost: Entry, from: NavigationState, action: NavigationAction): void {
  go(revealEntry(from, lost));
  const work = currentFlow(place);
  leavePromptOf(lost.key)?.(() => {
    work.forEach(({ key }) => dropLeavePrompt(key));
    // There may be other work below.
    dispatchNavigation(action);
  });
}

/** Nothing leads back from a forced update, so it waits until the user has finished what he is at. */
function holdLater(action: NavigationAction): void {
  const stop = subscribeToNavigation(() => {
    if (openScreens(place).some(isUnsaved)) return;
    stop();
    dispatchNavigation(action);
  });
}

export function resetNavigation(): void {
  lastAction = 'navigate';
  go(initialNavigationState('AuthLoading'));
}

export function subscribeToNavigation(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

export const useNavigationState = (): NavigationState =>
  useSyncExternalStore(subscribeToNavigation, getNavigationState);

export const useIsEntryFocused = (key: string): boolean =>
  useSyncExternalStore(subscribeToNavigation, () => isFocused(key));

type Listener = (change: FocusChange) => void;

const listeners = new Map<string, Set<Listener>>();

function listen(name: string, listener: Listener): { remove(): void } {
  const own: Listener = (change) => listener(change);
  const others = listeners.get(name) ?? new Set();
  listeners.set(name, others.add(own));
  return {
    remove() {
      others.delete(own);
      if (others.size === 0 && listeners.get(name) === others) listeners.delete(name);
    },
  };
}

const tell = (key: string, event: NavigationEvent): void =>
  [...(listeners.get(`${key} ${event}`) ?? [])].forEach((listener) =>
    listener({ action: lastAction }),
  );

/** Nobody needs to know when an animation has ended, so "did" follows "will" at once. */
export function emitFocus(key: string): void {
  tell(key, 'willFocus');
  tell(key, 'didFocus');
}

export function emitBlur(key: string): void {
  tell(key, 'willBlur');
  tell(key, 'didBlur');
}

type Moves = RootNavigator & Pick<Navigation, 'push' | 'leaveFor' | 'pop' | 'popToTop'>;

function movesOf(own: () => readonly Entry[]): Moves {
  const by = (action: NavigationAction) => void dispatchNavigation(action, own());
  return {
    navigate: (name, params) => by({ type: 'navigate', name, params }),
    leaveFor: (name, params) => by({ type: 'leaveFor', name, params }),
    push: (name, params) => by({ type: 'push', name, params }),
    navigateByName: (name, params) => by({ type: 'navigate', name, params }),
    goBack: () => by({ type: 'back' }),
    pop: (count = 1) => by({ type: 'pop', count }),
    popToTop: () => by({ type: 'popToTop' }),
    dispatch: by,
  };
}

/** What everybody outside the screens navigates with. */
export const rootNavigation: Moves = {
  ...movesOf(() => []),
  isAtHome: () => focusedEntry(place).name === 'MatchesList',
  isInside: () => isSignedInArea(place),
};

/** The object that the screen of an entry gets. A new one when the entry's params change. */
export function navigationOf({ key, name, params }: Entry): Navigation<never> {
  // A screen that is closed already, or on its way out, must not close the one below as well.
  const isOpen = () => openScreens(place).some((entry) => entry.key === key);
  const own = movesOf(() => (isFocused(key) ? currentFlow(place) : []));
  return {
    ...own,
    leaveFor: (name, params) => isOpen() && own.leaveFor(name, params),
    goBack: () => isOpen() && own.goBack(),
    pop: (count) => isOpen() && own.pop(count),
    // Params come from whoever opened the screen: it names their type, and finds each of them optional.
    state: { routeName: name, key, params: params as never },
    getParam: <T>(param: string, fallback?: T) => (params?.[param] ?? fallback) as T,
    isFocused: () => isFocused(key),
    addListener: (event, listener) => listen(`${key} ${event}`, listener),
  };
}
