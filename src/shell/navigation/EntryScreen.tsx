import {
  createElement,
  memo,
  type PropsWithChildren,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';

import { NavigationContext } from '../NavigationService';
import {
  type BareScreenProps,
  type RouteScreen,
  withAppScreen,
  withAuthScreen,
  withLeagueScreen,
  withMatchListScreen,
  withProfileScreen,
  withSurveyScreen,
} from '../wrappers';
import { navigationOf, tellBlur, tellFocus, useFocused } from './navigator';
import { PlainPage } from './PlainPage';
import { type TabRouteName, type Wrapper, tabRoutes } from './routes';
import type { Entry } from './rules';
import { screens } from './screens';

type ScreenName = keyof typeof screens;

const chatWrappers = () => import('../chatWrappers');

const wrappers: Record<Wrapper, () => Promise<(screen: never) => RouteScreen>> = {
  withAppScreen: async () => withAppScreen,
  withAuthScreen: async () => withAuthScreen,
  withLeagueChatScreen: async () => (await chatWrappers()).withLeagueChatScreen,
  withLeagueScreen: async () => withLeagueScreen,
  withMatchListScreen: async () => withMatchListScreen,
  withProfileScreen: async () => withProfileScreen,
  withSocialScreen: async () => (await chatWrappers()).withSocialScreen,
  withSurveyScreen: async () => withSurveyScreen,
  none: async () => (screen: RouteScreen) => screen,
};

const loaded = new Map<string, RouteScreen>();

const idOf = (name: ScreenName, wrapper: Wrapper): string => `${wrapper} ${name}`;

async function load(name: ScreenName, wrapper: Wrapper): Promise<void> {
  const id = idOf(name, wrapper);
  const [screen, wrap] = await Promise.all([screens[name]?.(), wrappers[wrapper]()]);
  // The table of screens has checked that this wrapper gives the screen what it takes.
  if (screen && !loaded.has(id)) loaded.set(id, wrap(screen as never));
}

// Everybody sees the first at once, and most newcomers the second.
void load('AuthLoading', 'withAppScreen');
void load('Base', 'withAuthScreen');

const Unreachable = (props: BareScreenProps<never>) => (
  <PlainPage {...props} text="This page could not be loaded. Please check your connection." />
);

/** The screen of a route as soon as it is there. One that is loaded already is drawn at once. */
function useScreen(name: ScreenName, wrapper: Wrapper): RouteScreen | undefined {
  const id = idOf(name, wrapper);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();

  useLayoutEffect(() => {
    if (loaded.has(id)) return;
    load(name, wrapper).then(
      () => setOutcome('loaded'),
      () => setOutcome('failed'),
    );
  }, [id, name, wrapper]);

  if (!screens[name]) return PlainPage;
  return loaded.get(id) ?? (outcome === 'failed' ? Unreachable : undefined);
}

/** Its effects run after those of the screen inside, so the screen hears of its very first focus too. */
function FocusTeller({ entryKey, children }: PropsWithChildren<{ entryKey: string }>) {
  const focused = useFocused(entryKey);
  useEffect(() => {
    if (!focused) return;
    tellFocus(entryKey);
    return () => tellBlur(entryKey);
  }, [entryKey, focused]);
  return children;
}

interface Props {
  entry: Entry;
  wrapper: Wrapper;
}

/** The screen of one entry. */
export function EntryScreen({ entry, wrapper }: Props) {
  const navigation = useMemo(() => navigationOf(entry), [entry]);
  const screen = useScreen(entry.name as ScreenName, wrapper);
  if (!screen) return null;
  return (
    <NavigationContext value={navigation}>
      <FocusTeller entryKey={entry.key}>{createElement(screen, { navigation })}</FocusTeller>
    </NavigationContext>
  );
}

export const TabEntry = memo(({ entry }: { entry: Entry }) => (
  <EntryScreen entry={entry} wrapper={tabRoutes[entry.name as TabRouteName].wrapper} />
));

export const SignInEntry = memo(({ entry }: { entry: Entry }) => (
  <EntryScreen entry={entry} wrapper="withAuthScreen" />
));
