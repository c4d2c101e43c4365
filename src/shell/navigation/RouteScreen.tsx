import {
  createElement,
  memo,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';

import { recordError } from '../../core/recordError';
import { appStorage } from '../../core/storage/storage';
import { ErrorBoundary } from '../../ui/layout/ErrorBoundary';
import { HasTabBarContext } from '../../ui/layout/HasTabBarContext';
import { AuthLoading } from '../AuthLoading';
import { NavigationContext } from '../NavigationService';
import { preloadMatches } from '../startUp';
import {
  type ScreenComponent,
  withAppScreen,
  withAuthScreen,
  withLeagueChatScreen,
  withLeagueScreen,
  withMatchListScreen,
  withProfileScreen,
  withSocialScreen,
  withSurveyScreen,
} from '../wrappers';
import { FailedPage } from './FailedPage';
import { Freeze } from './Freeze';
import { hasTabBar, type Route } from './navigationReducer';
import { createNavigation, emitBlur, emitFocus, useIsRouteFocused } from './navigator';
import { type TabRouteConfig, type TabRouteName, type Wrapper, tabRoutes } from './routes';
import { screens } from './screens';

type ScreenName = keyof typeof screens;

const wrappers: Record<Wrapper, (screen: never) => ScreenComponent> = {
  withAppScreen,
  withAuthScreen,
  withLeagueChatScreen,
  withLeagueScreen,
  withMatchListScreen,
  withProfileScreen,
  withSocialScreen,
  withSurveyScreen,
  none: (screen: ScreenComponent) => screen,
};

const getScreenId = (name: ScreenName, wrapper: Wrapper): string => `${wrapper} ${name}`;

// The first screen is part of the app's main script. All others are loaded on demand.
const loadedScreens = new Map([
  [getScreenId('AuthLoading', 'withAppScreen'), withAppScreen(AuthLoading)],
]);

async function loadScreen(name: ScreenName, wrapper: Wrapper): Promise<void> {
  const id = getScreenId(name, wrapper);
  const screen = await screens[name]();
  // The type of `screens` ensures that each screen fits its wrapper.
  if (!loadedScreens.has(id)) loadedScreens.set(id, wrappers[wrapper](screen as never));
}

/** Loads the next screen and its data while the first one is visible. */
export async function preloadNextScreen(): Promise<void> {
  // Quicker to read than the session's tokens.
  const user = await appStorage.get('userData');
  if (user) preloadMatches();
  else await loadScreen('Base', 'withAuthScreen');
  // Most users get to home immediately, all others later.
  await loadScreen('MatchesList', 'withAppScreen');
}

/**
 * Returns the component of a route once it is loaded. If it is loaded already, it renders without a
 * delay.
 */
function useScreen(name: ScreenName, wrapper: Wrapper) {
  const id = getScreenId(name, wrapper);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();

  useLayoutEffect(() => {
    if (loadedScreens.has(id) || outcome) return;
    loadScreen(name, wrapper).then(
      () => setOutcome('loaded'),
      (error: unknown) => {
        recordError(error);
        setOutcome('failed');
      },
    );
  }, [id, name, wrapper, outcome]);

  return {
    screen: loadedScreens.get(id),
    retry: outcome === 'failed' ? () => setOutcome(undefined) : undefined,
  };
}

interface FocusableProps {
  routeKey: string;
  freezeOnBlur: boolean;
  children: ReactNode;
}

/**
 * Emits the focus events of a screen. Effects of children run first, so the screen also receives
 * its first focus event.
 */
function Focusable({ routeKey, freezeOnBlur, children }: FocusableProps) {
  const isFocused = useIsRouteFocused(routeKey);
  useEffect(() => {
    if (!isFocused) return;
    emitFocus(routeKey);
    return () => emitBlur(routeKey);
  }, [routeKey, isFocused]);

  return (
    <ErrorBoundary
      fallback={(retry) => (
        <FailedPage text="This page could not be shown. Please try again." retry={retry} />
      )}
    >
      <Freeze isFrozen={!isFocused && freezeOnBlur}>{children}</Freeze>
    </ErrorBoundary>
  );
}

interface Props {
  route: Route;
  wrapper: Wrapper;
  /** False to keep rendering while other screens cover it. */
  freezeOnBlur?: boolean;
}

export function RouteScreen({ route, wrapper, freezeOnBlur = true }: Props) {
  const navigation = useMemo(() => createNavigation(route), [route]);
  const { screen, retry } = useScreen(route.name as ScreenName, wrapper);

  if (retry) {
    return (
      <NavigationContext value={navigation}>
        <FailedPage
          text="This page could not be loaded. Check your connection and try again."
          retry={retry}
        />
      </NavigationContext>
    );
  }
  if (!screen) return null;
  return (
    <NavigationContext value={navigation}>
      <Focusable routeKey={route.key} freezeOnBlur={freezeOnBlur}>
        {createElement(screen, { navigation })}
      </Focusable>
    </NavigationContext>
  );
}

export const TabScreen = memo(({ route }: { route: Route }) => {
  const { wrapper, freezeOnBlur }: TabRouteConfig = tabRoutes[route.name as TabRouteName];
  return (
    <HasTabBarContext value={hasTabBar(route)}>
      <RouteScreen route={route} wrapper={wrapper} freezeOnBlur={freezeOnBlur} />
    </HasTabBarContext>
  );
});

export const AuthScreen = memo(({ route }: { route: Route }) => (
  <RouteScreen route={route} wrapper="withAuthScreen" />
));
