import {
  createElement,
  memo,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';

import { appStorage } from '../../core/storage';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { HasTabBarContext } from '../../ui/HasTabBarContext';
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

// The first screen comes with the app's first script; all others are loaded when they are needed.
const loadedScreens = new Map([
  [getScreenId('AuthLoading', 'withAppScreen'), withAppScreen(AuthLoading)],
]);

async function loadScreen(name: ScreenName, wrapper: Wrapper): Promise<void> {
  const id = getScreenId(name, wrapper);
  const screen = await screens[name]();
  // The table of screens has checked that this wrapper gives the screen what it takes.
  if (!loadedScreens.has(id)) loadedScreens.set(id, wrappers[wrapper](screen as never));
}

/** Loads the second screen, and what it shows, while the first one is in view. */
export async function preloadNextScreen(): Promise<void> {
  // Whether somebody is signed in: read sooner than the session's tokens.
  const user = await appStorage.get('userData').catch(() => null);
  if (user) preloadMatches();
  else await loadScreen('Base', 'withAuthScreen');
  // Everybody comes home sooner or later, and most at once.
  await loadScreen('MatchesList', 'withAppScreen');
}

/** The screen of a route as soon as it is there. One that is loaded already is drawn at once. */
function useScreen(name: ScreenName, wrapper: Wrapper) {
  const id = getScreenId(name, wrapper);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();

  useLayoutEffect(() => {
    if (loadedScreens.has(id) || outcome) return;
    loadScreen(name, wrapper).then(
      () => setOutcome('loaded'),
      () => setOutcome('failed'),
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

/** Its effects run after those of the screen inside, so the screen hears of its very first focus too. */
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
  /** Goes on drawing while others cover it. */
  freezeOnBlur?: boolean;
}

/** The screen of one entry. */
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
