import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

import {
  dropLeavePrompt,
  type FocusChange,
  getLeavePrompt,
  type Navigation,
  type NavigationEvent,
  type RootNavigator,
} from '../NavigationService';
import { continuesSameSquad } from './continuesSameSquad';
import {
  type NavigationAction,
  type NavigationState,
  type Route,
  closeCurrentFlow,
  focusRoute,
  getCurrentFlow,
  getFocusedRoute,
  getInitialNavigationState,
  getOpenRoutes,
  isSignedInArea,
  navigationReducer,
} from './navigationReducer';

let place = getInitialNavigationState('AuthLoading');
let lastAction: FocusChange['action'] = 'navigate';
const subscribers = new Set<() => void>();

export const getNavigationState = (): NavigationState => place;

export const hasSwitchedTab = (): boolean => lastAction === 'tab';

const isFocused = (key: string): boolean => getFocusedRoute(place).key === key;

/** Whether the screen is in the tab that is open, be it under others. */
export const isInOpenTab = (key: string): boolean =>
  place.stacks[place.tab].some((entry) => entry.key === key);

function setState(next: NavigationState): void {
  place = next;
  subscribers.forEach((watcher) => watcher());
}

/** Where the squad is being picked that somebody asks for again, as by accepting a challenge. */
function findOpenSquad(action: NavigationAction): Route | undefined {
  if (action.type !== 'navigate' || action.name !== 'PickSquad') return undefined;
  return getOpenRoutes(place).findLast(
    ({ key, name, params }) =>
      name === action.name && continuesSameSquad(key, params, action.params),
  );
}

const hasUnsavedWork = ({ key }: Route): boolean => getLeavePrompt(key) !== undefined;

/** Whether a screen still has the work that it held. Only that of a squad can give way to another. */
const keepsWork = (held: Route, next?: Route): boolean =>
  !!next && (held.name !== 'PickSquad' || continuesSameSquad(held.key, held.params, next.params));

/**
 * Answers whether anything changed. Where the way would close unsaved work, its screen comes into view and
 * asks first, unless it is the `own` work of whoever leads on. The end of the session asks nobody.
 */
export function dispatchNavigation(action: NavigationAction, own: readonly Route[] = []): boolean {
  const squad = findOpenSquad(action);
  const next = navigationReducer(squad ? focusRoute(place, squad) : place, action);
  if (next === place) return false;
  if (getFocusedRoute(next).name === 'AppUpdate' && getOpenRoutes(place).some(hasUnsavedWork)) {
    dispatchWhenSaved(action);
    return false;
  }
  const kept = new Map([...getOpenRoutes(next), ...own].map((entry) => [entry.key, entry]));
  // The topmost one, since those above it would be closed before the user has answered.
  const lost = getOpenRoutes(place).findLast(
    (entry) => hasUnsavedWork(entry) && !keepsWork(entry, kept.get(entry.key)),
  );
  if (lost && next.rootRoute === place.rootRoute) {
    // What was to be left has ended, whatever the answer.
    const hasEnded = action.type === 'leaveFor' && own.length > 0;
    if (hasEnded) confirmFirst(lost, closeCurrentFlow(place), { ...action, type: 'navigate' });
    else confirmFirst(lost, place, action);
    return true;
  }
  lastAction = action.type === 'leaveFor' ? 'navigate' : action.type;
  if (!isFocused(getFocusedRoute(next).key)) Keyboard.dismiss();
  setState(next);
  return true;
}

function confirmFirst(lost: Route, from: NavigationState, action: NavigationAction): void {
  setState(focusRoute(from, lost));
  const work = getCurrentFlow(place);
  getLeavePrompt(lost.key)?.(() => {
    work.forEach(({ key }) => dropLeavePrompt(key));
    // There may be other work below.
    dispatchNavigation(action);
  });
}

/** Nothing leads back from a forced update, so it waits until the user has finished what he is at. */
function dispatchWhenSaved(action: NavigationAction): void {
  const stop = subscribeToNavigation(() => {
    if (getOpenRoutes(place).some(hasUnsavedWork)) return;
    stop();
    dispatchNavigation(action);
  });
}

export function resetNavigation(): void {
  lastAction = 'navigate';
  setState(getInitialNavigationState('AuthLoading'));
}

export function subscribeToNavigation(watcher: () => void): () => void {
  subscribers.add(watcher);
  return () => void subscribers.delete(watcher);
}

export const useNavigationState = (): NavigationState =>
  useSyncExternalStore(subscribeToNavigation, getNavigationState);

export const useIsRouteFocused = (key: string): boolean =>
  useSyncExternalStore(subscribeToNavigation, () => isFocused(key));

type Listener = (change: FocusChange) => void;

const listeners = new Map<string, Set<Listener>>();

function addListener(name: string, listener: Listener): { remove(): void } {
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

const emit = (key: string, event: NavigationEvent): void =>
  [...(listeners.get(`${key} ${event}`) ?? [])].forEach((listener) =>
    listener({ action: lastAction }),
  );

/** Nobody needs to know when an animation has ended, so "did" follows "will" at once. */
export function emitFocus(key: string): void {
  emit(key, 'willFocus');
  emit(key, 'didFocus');
}

export function emitBlur(key: string): void {
  emit(key, 'willBlur');
  emit(key, 'didBlur');
}

type NavigationMethods = RootNavigator & Pick<Navigation, 'push' | 'leaveFor' | 'pop' | 'popToTop'>;

function createMethods(own: () => readonly Route[]): NavigationMethods {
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
export const rootNavigation: NavigationMethods = {
  ...createMethods(() => []),
  isAtHome: () => getFocusedRoute(place).name === 'MatchesList',
  isSignedInArea: () => isSignedInArea(place),
};

/** The object that the screen of an entry gets. A new one when the entry's params change. */
export function createNavigation({ key, name, params }: Route): Navigation<never> {
  // A screen that is closed already, or on its way out, must not close the one below as well.
  const isOpen = () => getOpenRoutes(place).some((entry) => entry.key === key);
  const own = createMethods(() => (isFocused(key) ? getCurrentFlow(place) : []));
  return {
    ...own,
    leaveFor: (name, params) => isOpen() && own.leaveFor(name, params),
    goBack: () => isOpen() && own.goBack(),
    pop: (count) => isOpen() && own.pop(count),
    // Params come from whoever opened the screen: it names their type, and finds each of them optional.
    state: { routeName: name, key, params: params as never },
    getParam: <T>(param: string, fallback?: T) => (params?.[param] ?? fallback) as T,
    isFocused: () => isFocused(key),
    addListener: (event, listener) => addListener(`${key} ${event}`, listener),
  };
}
