/**
 * How everybody outside the navigator moves between screens. A leaf: it imports nothing of the app's
 * screens, so that everybody may import it.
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

/** What moved the focus: a call of the navigation object, the back button, or a tap on a tab. */
export interface FocusChange {
  readonly action: 'navigate' | 'push' | 'back' | 'pop' | 'popToTop' | 'reset' | 'tab';
}

/** A reset of one stack: the entries it shall hold and the position of the one shown. */
export interface StackReset {
  type: 'reset';
  key?: string;
  index: number;
  routes: readonly { name: RouteName; params?: RouteParams }[];
}

/** The navigation object that every screen gets, with what its route has in the table `Routes`. */
export interface Navigation<Params = RouteParams> {
  navigate: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  push: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  /** Closes the screen, and the steps that have led to it, for another where that work began. */
  leaveFor: <Name extends RouteName>(name: Name, params?: NavigateParams<Name>) => void;
  goBack: () => void;
  pop: (count?: number) => void;
  popToTop: () => void;
  dispatch: (action: StackReset) => void;
  /** For code that does not know its screen. A screen reads `state.params`, which is checked. */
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

/** The navigation object of the screen around a component that is not handed it. */
export const NavigationContext = createContext<Navigation | null>(null);

interface FocusCallbacks {
  onWillFocus?: (change: FocusChange) => void;
  onDidFocus?: (change: FocusChange) => void;
  onWillBlur?: (change: FocusChange) => void;
}

/** Draws nothing; calls back whenever the screen around it gains or loses the focus. */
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

/** Whether the screen around has the focus; outside of screens always. */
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

/** Asks the user whether unsaved work may be lost, and leads on if so. */
type LeavePrompt = (leave: () => void) => void;

const leavePrompts = new Map<string, LeavePrompt>();

/** The question of a screen that holds unsaved work. Screens set it with `useUnsavedChangesGuard`. */
export const getLeavePrompt = (screenKey: string): LeavePrompt | undefined =>
  leavePrompts.get(screenKey);

export function setLeavePrompt(screenKey: string, prompt: LeavePrompt): () => void {
  leavePrompts.set(screenKey, prompt);
  return () => void leavePrompts.delete(screenKey);
}

/** For work that is saved from a screen above: the one below is not drawn then, and would go on asking. */
export const dropLeavePrompt = (screenKey: string): void => void leavePrompts.delete(screenKey);

/** What the root navigator offers to this service. */
export interface RootNavigator extends Pick<Navigation, 'navigate' | 'goBack' | 'dispatch'> {
  /** Leads where a server or a link points; a name that no route has leads nowhere. */
  navigateByName: (name: string, params?: RouteParams) => void;
  isAtHome?: () => boolean;
  isSignedInArea?: () => boolean;
}

let navigator: RootNavigator | null = null;

/**
 * All of these work as bare functions, and do nothing before a navigator is registered. Where they lead
 * away from unsaved work, its screen asks first.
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

  /** Home is in view, or nothing at all: nobody is in the middle of something. */
  isAtHome: (): boolean => navigator?.isAtHome?.() ?? true,

  /** False during the start and the sign-in, and while a forced update covers the app. */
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

  /** Leaves the active tab with two entries: where the user came from, and the age-and-state check. */
  resetToQuickCheck: (_isWallet: boolean, origin: string): void =>
    navigator?.dispatch({
      type: 'reset',
      index: 1,
      routes: [{ name: origin === 'Leagues' ? 'MatchesList' : 'Wallet' }, { name: 'QuickCheck' }],
    }),
};
