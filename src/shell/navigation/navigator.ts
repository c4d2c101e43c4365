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

/** Whether the screen is in the tab that is open, be it under others. */
export const isInOpenTab = (key: string): boolean =>
  state.stacks[state.tab].some((route) => route.key === key);

function setState(nextState: NavigationState): void {
  state = nextState;
  subscribers.forEach((notify) => notify());
}

/** Where the squad is being picked that somebody asks for again, as by accepting a challenge. */
function findOpenSquad(action: NavigationAction): Route | undefined {
  if (action.type !== 'navigate' || action.name !== 'PickSquad') return undefined;
  return getOpenRoutes(state).findLast(
    ({ key, name, params }) =>
      name === action.name && continuesSameSquad(key, params, action.params),
  );
}

const hasUnsavedWork = ({ key }: Route): boolean => getLeavePrompt(key) !== undefined;

/** Whether a screen still has the work that it held. Only that of a squad can give way to another. */
const keepsWork = (route: Route, next?: Route): boolean =>
  !!next &&
  (route.name !== 'PickSquad' || continuesSameSquad(route.key, route.params, next.params));

/**
 * Answers whether anything changed. Where the way would close unsaved work, its screen comes into view and
 * asks first, unless it is the `own` work of whoever leads on. The end of the session asks nobody.
 */
export function dispatchNavigation(
  action: NavigationAction,
  leavingRoutes: readonly Route[] = [],
): boolean {
  const openSquad = findOpenSquad(action);
  const nextState = navigationReducer(openSquad ? focusRoute(state, openSquad) : state, action);
  if (nextState === state) return false;
  if (
    getFocusedRoute(nextState).name === 'AppUpdate' &&
    getOpenRoutes(state).some(hasUnsavedWork)
  ) {
    dispatchWhenSaved(action);
    return false;
  }
  const remaining = new Map(
    [...getOpenRoutes(nextState), ...leavingRoutes].map((route) => [route.key, route]),
  );
  // The topmost one, since those above it would be closed before the user has answered.
  const unsaved = getOpenRoutes(state).findLast(
    (route) => hasUnsavedWork(route) && !keepsWork(route, remaining.get(route.key)),
  );
  if (unsaved && nextState.rootRoute === state.rootRoute) {
    // What was to be left has ended, whatever the answer.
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
    // There may be other work below.
    dispatchNavigation(action);
  });
}

/** Nothing leads back from a forced update, so it waits until the user has finished what he is at. */
function dispatchWhenSaved(action: NavigationAction): void {
  const unsubscribe = subscribeToNavigation(() => {
    if (getOpenRoutes(state).some(hasUnsavedWork)) return;
    unsubscribe();
    dispatchNavigation(action);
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

/** What everybody outside the screens navigates with. */
export const rootNavigation: NavigationMethods = {
  ...createMethods(() => []),
  isAtHome: () => getFocusedRoute(state).name === 'MatchesList',
  isSignedInArea: () => isSignedInArea(state),
};

/** The object that the screen of an entry gets. A new one when the entry's params change. */
export function createNavigation({ key, name, params }: Route): Navigation<never> {
  // A screen that is closed already, or on its way out, must not close the one below as well.
  const isOpen = () => getOpenRoutes(state).some((route) => route.key === key);
  const methods = createMethods(() => (isFocused(key) ? getCurrentFlow(state) : []));
  return {
    ...methods,
    leaveFor: (name, params) => isOpen() && methods.leaveFor(name, params),
    goBack: () => isOpen() && methods.goBack(),
    pop: (count) => isOpen() && methods.pop(count),
    // Params come from whoever opened the screen: it names their type, and finds each of them optional.
    state: { routeName: name, key, params: params as never },
    getParam: <T>(param: string, fallback?: T) => (params?.[param] ?? fallback) as T,
    isFocused: () => isFocused(key),
    addListener: (event, listener) => addEventListener(`${key} ${event}`, listener),
  };
}
