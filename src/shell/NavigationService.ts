/**
 * Moves between screens for code that holds no navigation object of its own. Imports nothing of the
 * app's screens, so that everybody may import it.
 */
import { isPlaystoreBuild } from '../core/config';

export type RouteParams = Record<string, unknown>;

export type NavigationEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** A reset of one stack: the entries it shall hold and the position of the one shown. */
export interface StackReset {
  type: 'reset';
  key?: string;
  index: number;
  routes: readonly { name: string; params?: RouteParams }[];
}

/** The navigation object that every screen gets. */
export interface Navigation {
  navigate(name: string, params?: RouteParams): void;
  push(name: string, params?: RouteParams): void;
  goBack(): void;
  pop(count?: number): void;
  popToTop(): void;
  dispatch(action: StackReset): void;
  getParam<T = unknown>(name: string, fallback?: T): T;
  readonly state: { readonly routeName: string; readonly key: string; readonly params?: RouteParams };
  isFocused(): boolean;
  addListener(event: NavigationEvent, listener: () => void): { remove(): void };
}

/** What the root navigator offers to this service. */
export type RootNavigator = Pick<Navigation, 'navigate' | 'goBack' | 'dispatch'>;

let navigator: RootNavigator | null = null;

/** All of these work as bare functions, and do nothing before a navigator is registered. */
export const NavigationService = {
  setTopLevelNavigator(next: RootNavigator | null): void {
    navigator = next;
  },

  navigate(name: string, params?: RouteParams): void {
    navigator?.navigate(name, params);
  },

  goBack(): void {
    navigator?.goBack();
  },

  resetToDash(navigation: Pick<Navigation, 'navigate'>): void {
    navigation.navigate('MatchesList');
  },

  resetToKyc(isWallet = false, origin: string, navigation: Pick<Navigation, 'navigate'>): void {
    if (isPlaystoreBuild) return;
    const fromLeagues = origin === 'Leagues' || origin === 'History';
    if (fromLeagues) navigation.navigate('QuickCheck', { from: 'Leagues' });
    else if (isWallet) navigator?.navigate('QuickCheck', { isWallet });
  },

  /** Leaves the active tab with two entries: where the user came from, and the age-and-state check. */
  resetToQuickCheck(_isWallet: boolean, origin: string): void {
    const first = origin === 'Leagues' ? 'MatchesList' : 'Wallet';
    navigator?.dispatch({ type: 'reset', index: 1, routes: [{ name: first }, { name: 'QuickCheck' }] });
  },
};
