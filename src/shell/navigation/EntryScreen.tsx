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
  type RouteScreen,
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
import { emitBlur, emitFocus, navigationOf, useIsEntryFocused } from './navigator';
import { type TabRoute, type TabRouteName, type Wrapper, tabRoutes } from './routes';
import { type Entry, hasTabBar } from './rules';
import { screens } from './screens';

type ScreenName = keyof typeof screens;

const wrappers: Record<Wrapper, (screen: never) => RouteScreen> = {
  withAppScreen,
  withAuthScreen,
  withLeagueChatScreen,
  withLeagueScreen,
  withMatchListScreen,
  withProfileScreen,
  withSocialScreen,
  withSurveyScreen,
  none: (screen: RouteScreen) => screen,
};

const idOf = (name: ScreenName, wrapper: Wrapper): string => `${wrapper} ${name}`;

// The first screen comes with the app's first script; all others are loaded when they are needed.
const loaded = new Map([[idOf('AuthLoading', 'withAppScreen'), withAppScreen(AuthLoading)]]);

async function load(name: ScreenName, wrapper: Wrapper): Promise<void> {
  const id = idOf(name, wrapper);
  const screen = await screens[name]();
  // The table of screens has checked that this wrapper gives the screen what it takes.
  if (!loaded.has(id)) loaded.set(id, wrappers[wrapper](screen as never));
}

/** Loads the second screen, and what it shows, while the first one is in view. */
export async function preloadNextScreen(): Promise<void> {
  // Whether somebody is signed in: read sooner than the session's tokens.
  const user = await appStorage.get('userData').catch(() => null);
  if (user) preloadMatches();
  else await load('Base', 'withAuthScreen');
  // Everybody comes home sooner or later, and most at once.
  await load('MatchesList', 'withAppScreen');
}

/** The screen of a route as soon as it is there. One that is loaded already is drawn at once. */
function useScreen(name: ScreenName, wrapper: Wrapper) {
  const id = idOf(name, wrapper);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();

  useLayoutEffect(() => {
    if (loaded.has(id) || outcome) return;
    load(name, wrapper).then(
      () => setOutcome('loaded'),
      () => setOutcome('failed'),
    );
  }, [id, name, wrapper, outcome]);

  return {
    screen: loaded.get(id),
    retry: outcome === 'failed' ? () => setOutcome(undefined) : undefined,
  };
}

interface FocusableProps {
  entryKey: string;
  staysAwake: boolean;
  children: ReactNode;
}

/** Its effects run after those of the screen inside, so the screen hears of its very first focus too. */
function Focusable({ entryKey, staysAwake, children }: FocusableProps) {
  const focused = useIsEntryFocused(entryKey);
  useEffect(() => {
    if (!focused) return;
    emitFocus(entryKey);
    return () => emitBlur(entryKey);
  }, [entryKey, focused]);

  return (
    <ErrorBoundary
      fallback={(retry) => (
        <FailedPage text="This page could not be shown. Please try again." retry={retry} />
      )}
    >
      <Freeze isCovered={!focused && !staysAwake}>{children}</Freeze>
    </ErrorBoundary>
  );
}

interface Props {
  entry: Entry;
  wrapper: Wrapper;
  /** Goes on drawing while others cover it. */
  staysAwake?: boolean;
}

/** The screen of one entry. */
export function EntryScreen({ entry, wrapper, staysAwake = false }: Props) {
  const navigation = useMemo(() => navigationOf(entry), [entry]);
  const { screen, retry } = useScreen(entry.name as ScreenName, wrapper);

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
      <Focusable entryKey={entry.key} staysAwake={staysAwake}>
        {createElement(screen, { navigation })}
      </Focusable>
    </NavigationContext>
  );
}

export const TabEntry = memo(({ entry }: { entry: Entry }) => {
  const { wrapper, staysAwake }: TabRoute = tabRoutes[entry.name as TabRouteName];
  return (
    <HasTabBarContext value={hasTabBar(entry)}>
      <EntryScreen entry={entry} wrapper={wrapper} staysAwake={staysAwake} />
    </HasTabBarContext>
  );
});

export const SignInEntry = memo(({ entry }: { entry: Entry }) => (
  <EntryScreen entry={entry} wrapper="withAuthScreen" />
));
