import type {
  NavigationState,
  ParamListBase,
  StackNavigationState,
  TabNavigationState,
} from '@react-navigation/native';

import { type StackName, stackRoutes, switchRoutes, tabs } from './routes';
import type { Entry, Place } from './rules';

type Stack = StackNavigationState<ParamListBase>;
type Tabs = TabNavigationState<ParamListBase>;

const drawn = new WeakMap<readonly Entry[], Stack>();

/** The same object for the same entries, so that a stack without changes is not drawn again. */
function stackState(name: StackName, entries: readonly Entry[]): Stack {
  const known = drawn.get(entries);
  if (known) return known;
  const state = stack(name, stackRoutes[name], entries);
  drawn.set(entries, state);
  return state;
}

const stack = (
  key: string,
  routeNames: readonly string[],
  routes: readonly (Entry & { state?: NavigationState })[],
): Stack => ({
  stale: false,
  type: 'stack',
  key,
  index: routes.length - 1,
  routeNames: [...routeNames],
  routes: [...routes],
  preloadedRoutes: [],
});

function tabState({ shown, tab, stacks }: Place): Tabs {
  const routes = tabs.map((name) => ({
    key: `${shown.key} ${name}`,
    name,
    state: stackState(name, stacks[name]),
  }));
  return {
    stale: false,
    type: 'tab',
    key: `${shown.key} tabs`,
    index: tabs.indexOf(tab),
    routeNames: [...tabs],
    routes,
    history: [{ type: 'route', key: `${shown.key} ${tab}` }],
    preloadedRouteKeys: [],
  };
}

function inside(place: Place): NavigationState | undefined {
  if (place.shown.name === 'App') return tabState(place);
  return place.shown.name === 'Auth' ? stackState('Auth', place.stacks.Auth) : undefined;
}

/**
 * The whole place as the navigation library keeps it: the switch is a stack of one entry. Complete to
 * the last field, so that the library has nothing to fill in and never holds a state of its own.
 */
export const windowState = (place: Place): Stack =>
  stack('window', switchRoutes, [{ ...place.shown, state: inside(place) }]);
