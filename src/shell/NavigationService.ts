/**
 * Navigation for code outside of the screens. This file imports no screens, so that any file can
 * import it without a cycle.
 */
import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useSyncExternalStore,
} from 'react';

import { isPlaystoreBuild } from '../core/config';
import type { NavigateParams, RouteName, RouteParams } from './navigation/params';

export type { RouteParams, Routes } from './navigation/params';

export type NavigationEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** The action that has moved the focus. */
export interface FocusChange {
  readonly action: 'navigate' | 'push' | 'back' | 'pop' | 'popToTop' | 'reset' | 'tab';
}

/** Replaces the routes of one stack. `index` is the position of the focused route. */
export interface StackReset {
  type: 'reset';
  key?: string;
  index: number;
  routes: readonly { name: RouteName; params?: RouteParams }[];
}

/** The navigation object that every screen gets. `Params` are those of its route in `Routes`. */
export interface Navigation<Params = RouteParams> {
  navigate: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  push: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  /**
   * Closes the screen and the earlier steps of its flow, then navigates from where the flow was
   * opened.
   */
  leaveFor: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  goBack: () => void;
  pop: (count?: number) => void;
  popToTop: () => void;
  dispatch: (action: StackReset) => void;
  /** For code that is used by several screens. Screens read `state.params`, which is typed. */
  getParam: <T = unknown>(name: string, fallback?: T) => T;
  readonly state: {
    readonly routeName: string;
    readonly key: string;
    readonly params?: Readonly<Partial<Params>>;
  };
  isFocused: () => boolean;
  addListener: (
    event: NavigationEvent,
    listener: (change: FocusChange) => void,
  ) => { remove: () => void };
}

/** The navigation object of the surrounding screen, for components that don't get it as a prop. */
export const NavigationContext = createContext<Navigation | null>(null);

interface FocusCallbacks {
  onWillFocus?: (change: FocusChange) => void;
  onDidFocus?: (change: FocusChange) => void;
  onWillBlur?: (change: FocusChange) => void;
}

/** Renders nothing. Calls back when the surrounding screen gains or loses focus. */
export function FocusEvents(callbacks: FocusCallbacks): null {
  const navigation = useContext(NavigationContext);
  const latest = useRef(callbacks);

  useEffect(() => {
    latest.current = callbacks;
  });
  useEffect(() => {
    if (!navigation) return;
    const subscriptions = [
      navigation.addListener('willFocus', (change) => latest.current.onWillFocus?.(change)),
      navigation.addListener('didFocus', (change) => latest.current.onDidFocus?.(change)),
      navigation.addListener('willBlur', (change) => latest.current.onWillBlur?.(change)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [navigation]);

  return null;
}

/** True if the surrounding screen has the focus. Always true outside of screens. */
export function useIsFocused(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const focus = navigation?.addListener('willFocus', onChange);
      const blur = navigation?.addListener('willBlur', onChange);
      return () => {
        focus?.remove();
        blur?.remove();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** Asks the user if unsaved changes may be lost. Calls `leave` if so. */
type LeavePrompt = (leave: () => void) => void;

const leavePrompts = new Map<string, LeavePrompt>();

/** Undefined if the screen has no unsaved changes. Screens set it with `useUnsavedChangesGuard`. */
export const getLeavePrompt = (screenKey: string): LeavePrompt | undefined =>
  leavePrompts.get(screenKey);

export function setLeavePrompt(screenKey: string, prompt: LeavePrompt): () => void {
  leavePrompts.set(screenKey, prompt);
  return () => void leavePrompts.delete(screenKey);
}

/**
 * For changes that another screen has saved. The covered screen is frozen and cannot remove its
 * prompt.
 */
export const dropLeavePrompt = (screenKey: string): void => void leavePrompts.delete(screenKey);

export interface RootNavigator extends Pick<Navigation, 'navigate' | 'goBack' | 'dispatch'> {
  /** For names from servers and links. Does nothing if no route has the name. */
  navigateByName: (name: string, params?: RouteParams) => void;
  isAtHome?: () => boolean;
  isSignedInArea?: () => boolean;
}

let navigator: RootNavigator | null = null;

/**
 * The functions work without `this`, and do nothing until a navigator is registered. If an action
 * would close a screen with unsaved changes, that screen asks the user first.
 */
export const NavigationService = {
  setTopLevelNavigator: (next: RootNavigator | null): void => {
    navigator = next;
  },

  navigate: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>): void =>
    navigator?.navigate(name, params),

  navigateByName: (name: string, params?: RouteParams): void =>
    navigator?.navigateByName(name, params),

  goBack: (): void => navigator?.goBack(),

  /** True if home has the focus, or if there is no navigator. */
  isAtHome: (): boolean => navigator?.isAtHome?.() ?? true,

  /** False during the start, the sign-in and a forced update. */
  isSignedInArea: (): boolean => navigator?.isSignedInArea?.() ?? true,

  resetToDash: (navigation: Pick<Navigation, 'navigate'>): void =>
    navigation.navigate('MatchesList'),

  resetToKyc: (
    isWallet = false,
    origin: string,
    navigation: Pick<Navigation, 'navigate'>,
  ): void => {
    if (isPlaystoreBuild) return;
    const fromLeagues = origin === 'Leagues' || origin === 'History';
    if (fromLeagues) navigation.navigate('QuickCheck');
    else if (isWallet) navigator?.navigate('QuickCheck');
  },

  /**
   * Resets the active tab to two routes: the screen that the user came from, and the age and state
   * check.
   */
  resetToQuickCheck: (_isWallet: boolean, origin: string): void =>
    navigator?.dispatch({
      type: 'reset',
      index: 1,
      routes: [{ name: origin === 'Leagues' ? 'MatchesList' : 'Wallet' }, { name: 'QuickCheck' }],
    }),
};
