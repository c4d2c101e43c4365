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

let state = getInitialNavigationState('AuthLoading');
let lastAction: FocusChange['action'] = 'navigate';
const subscribers = new Set<() => void>();

export const getNavigationState = (): NavigationState => state;

export const hasSwitchedTab = (): boolean => lastAction === 'tab';

const isFocused = (key: string): boolean => getFocusedRoute(state).key === key;

/** True if the screen is in the active tab, even if others cover it. */
export const isInOpenTab = (key: string): boolean =>
  state.stacks[state.tab].some((route) => route.key === key);

function setState(nextState: NavigationState): void {
  state = nextState;
  subscribers.forEach((notify) => notify());
}

/**
 * Returns the open `PickSquad` route that already holds the requested squad, for example after the
 * user accepts a challenge.
 */
function findOpenSquad(action: NavigationAction): Route | undefined {
  if (action.type !== 'navigate' || action.name !== 'PickSquad') return undefined;
  return getOpenRoutes(state).findLast(
    ({ key, name, params }) =>
      name === action.name && continuesSameSquad(key, params, action.params),
  );
}

const hasUnsavedWork = ({ key }: Route): boolean => getLeavePrompt(key) !== undefined;
const isWorkUnsaved = (): boolean => getOpenRoutes(state).some(hasUnsavedWork);

/**
 * True if the screen stays open with its unsaved changes. `PickSquad` loses them if it is opened
 * for another squad.
 */
const keepsWork = (route: Route, next?: Route): boolean =>
  !!next &&
  (route.name !== 'PickSquad' || continuesSameSquad(route.key, route.params, next.params));

/**
 * Returns true if the state changes. If the action would close a screen with unsaved changes, that
 * screen gets the focus and asks the user first. `leavingRoutes` close without asking, since they
 * navigate away themselves. Changes of the root route, such as a logout, never ask.
 */
export function dispatchNavigation(
  action: NavigationAction,
  leavingRoutes: readonly Route[] = [],
): boolean {
  const openSquad = findOpenSquad(action);
  const nextState = navigationReducer(openSquad ? focusRoute(state, openSquad) : state, action);
  if (nextState === state) return false;
  // There is no way back from it.
  if (getFocusedRoute(nextState).name === 'AppUpdate' && isWorkUnsaved()) {
    whenSaved(() => dispatchNavigation(action));
    return false;
  }
  const remaining = new Map(
    [...getOpenRoutes(nextState), ...leavingRoutes].map((route) => [route.key, route]),
  );
  // The topmost one, since asking a lower one would close those above it.
  const unsaved = getOpenRoutes(state).findLast(
    (route) => hasUnsavedWork(route) && !keepsWork(route, remaining.get(route.key)),
  );
  if (unsaved && nextState.rootRoute === state.rootRoute) {
    // The flow has ended, even if the user decides to stay on the screen with unsaved changes.
    const isFlowDone = action.type === 'leaveFor' && leavingRoutes.length > 0;
    if (isFlowDone) confirmFirst(unsaved, closeCurrentFlow(state), { ...action, type: 'navigate' });
    else confirmFirst(unsaved, state, action);
    return true;
  }
  lastAction = action.type === 'leaveFor' ? 'navigate' : action.type;
  if (!isFocused(getFocusedRoute(nextState).key)) Keyboard.dismiss();
  setState(nextState);
  return true;
}

function confirmFirst(unsaved: Route, baseState: NavigationState, action: NavigationAction): void {
  setState(focusRoute(baseState, unsaved));
  const flow = getCurrentFlow(state);
  getLeavePrompt(unsaved.key)?.(() => {
    flow.forEach(({ key }) => dropLeavePrompt(key));
    // Asks again if a lower screen has unsaved changes, too.
    dispatchNavigation(action);
  });
}

/** Delays an update until no screen has unsaved changes, which would be lost. */
export function whenSaved(update: () => void): void {
  if (!isWorkUnsaved()) {
    update();
    return;
  }
  const unsubscribe = subscribeToNavigation(() => {
    if (isWorkUnsaved()) return;
    unsubscribe();
    update();
  });
}

export function resetNavigation(): void {
  lastAction = 'navigate';
  setState(getInitialNavigationState('AuthLoading'));
}

export function subscribeToNavigation(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  return () => void subscribers.delete(subscriber);
}

export const useNavigationState = (): NavigationState =>
  useSyncExternalStore(subscribeToNavigation, getNavigationState);

export const useIsRouteFocused = (key: string): boolean =>
  useSyncExternalStore(subscribeToNavigation, () => isFocused(key));

type Listener = (change: FocusChange) => void;

const listeners = new Map<string, Set<Listener>>();

function addEventListener(name: string, listener: Listener): { remove(): void } {
  const ownListener: Listener = (change) => listener(change);
  const nameListeners = listeners.get(name) ?? new Set();
  listeners.set(name, nameListeners.add(ownListener));
  return {
    remove() {
      nameListeners.delete(ownListener);
      if (nameListeners.size === 0 && listeners.get(name) === nameListeners) listeners.delete(name);
    },
  };
}

const emit = (key: string, event: NavigationEvent): void =>
  [...(listeners.get(`${key} ${event}`) ?? [])].forEach((listener) =>
    listener({ action: lastAction }),
  );

/** No screen waits for the end of an animation, so "did" follows "will" immediately. */
export function emitFocus(key: string): void {
  emit(key, 'willFocus');
  emit(key, 'didFocus');
}

export function emitBlur(key: string): void {
  emit(key, 'willBlur');
  emit(key, 'didBlur');
}

type NavigationMethods = RootNavigator & Pick<Navigation, 'push' | 'leaveFor' | 'pop' | 'popToTop'>;

function createMethods(getLeavingRoutes: () => readonly Route[]): NavigationMethods {
  const dispatch = (action: NavigationAction) =>
    void dispatchNavigation(action, getLeavingRoutes());
  return {
    navigate: (name, params) => dispatch({ type: 'navigate', name, params }),
    leaveFor: (name, params) => dispatch({ type: 'leaveFor', name, params }),
    push: (name, params) => dispatch({ type: 'push', name, params }),
    navigateByName: (name, params) => dispatch({ type: 'navigate', name, params }),
    goBack: () => dispatch({ type: 'back' }),
    pop: (count = 1) => dispatch({ type: 'pop', count }),
    popToTop: () => dispatch({ type: 'popToTop' }),
    dispatch,
  };
}

/** The navigation object for code outside of the screens. */
export const rootNavigation: NavigationMethods = {
  ...createMethods(() => []),
  isAtHome: () => getFocusedRoute(state).name === 'MatchesList',
  isSignedInArea: () => isSignedInArea(state),
};

/** Creates the navigation object of a screen. It changes with the route's params. */
export function createNavigation({ key, name, params }: Route): Navigation<never> {
  // A screen that is already closed, or is closing, must not close the one below it.
  const isOpen = () => getOpenRoutes(state).some((route) => route.key === key);
  const methods = createMethods(() => (isFocused(key) ? getCurrentFlow(state) : []));
  return {
    ...methods,
    // Ignores the second tap of a double tap.
    push: (name, params) => isFocused(key) && methods.push(name, params),
    leaveFor: (name, params) => isOpen() && methods.leaveFor(name, params),
    goBack: () => isOpen() && methods.goBack(),
    pop: (count) => isOpen() && methods.pop(count),
    // The caller that opens a screen sets its params. `Navigation` types them, and makes all of
    // them optional.
    state: { routeName: name, key, params: params as never },
    getParam: <T>(param: string, fallback?: T) => (params?.[param] ?? fallback) as T,
    isFocused: () => isFocused(key),
    addListener: (event, listener) => addEventListener(`${key} ${event}`, listener),
  };
}
