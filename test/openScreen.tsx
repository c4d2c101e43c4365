import './sandboxAddress';

import { act, cleanupAsync, render } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';

import { type Actions, actions } from '../src/api';
import { http } from '../src/api/http/client';
import { setEventSender } from '../src/core/analytics';
import type { UserData } from '../src/core/records/user';
import { type RootState, store } from '../src/core/store';
import { rootReducer } from '../src/core/store/rootReducer';
import {
  getFocusedRoute,
  getOpenRoutes,
  type Route,
} from '../src/shell/navigation/navigationReducer';
import {
  getNavigationState,
  resetNavigation,
  rootNavigation,
  useNavigationState,
} from '../src/shell/navigation/navigator';
import type { NavigateParams } from '../src/shell/navigation/params';
import { type AuthRouteName, type TabRouteName, tabRoutes } from '../src/shell/navigation/routes';
import { RouteScreen } from '../src/shell/navigation/RouteScreen';
import { NavigationService } from '../src/shell/NavigationService';

// To the app, servers that were never started look like any bad line.
let hasWarned = false;
http.interceptors.response.use(undefined, (failure: Error) => {
  const { code } = Object(failure.cause) as NodeJS.ErrnoException;
  if (code === 'ECONNREFUSED' && !hasWarned) {
    hasWarned = true;
    console.warn(
      'Nobody answers this screen: call setUpSignedInUser() of test/actionCreators in this file.',
    );
  }
  throw failure;
});

type Slices = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

interface ScreenOptions<Name extends AuthRouteName | TabRouteName> {
  params?: NavigateParams<Name>;
  /** Fields of the signed-in user's record. */
  user?: UserData;
  /** What else the store holds already. */
  store?: Slices;
  /** Creators that stand in for the real ones; all others then do nothing. Without any, the sandbox answers. */
  actions?: Partial<Actions>;
}

const realActions = { ...actions };
let stateBefore: RootState;

function replaceState(state: RootState): void {
  store.replaceReducer(() => state);
  store.replaceReducer(rootReducer);
}

// Whoever signs in before all tests stays signed in; what one test stores is gone in the next.
beforeEach(() => {
  stateBefore = store.getState();
});
afterEach(async () => {
  await cleanupAsync();
  replaceState(stateBefore);
  Object.assign(actions, realActions);
  resetNavigation();
});

/**
 * Puts up the screen of a route in its wrapper, on the app's own store and navigator. What it does to
 * the store is drawn, and `currentRoute()` tells where it leads. `NavigationService` covers it with another
 * screen, or returns to it.
 */
export async function openScreen<Name extends AuthRouteName | TabRouteName>(
  name: Name,
  { params, user, store: slices = {}, actions: mockedActions }: ScreenOptions<Name> = {},
): Promise<void> {
  const state = store.getState();
  const userReducer = { ...state.userReducer, ...slices.userReducer };
  replaceState({
    ...state,
    ...Object.fromEntries(
      Object.entries(slices).map(([slice, contents]) => [
        slice,
        { ...state[slice as keyof RootState], ...contents },
      ]),
    ),
    userReducer: { ...userReducer, userData: { ...userReducer.userData, ...user } },
  });
  if (mockedActions) {
    const silent = Object.keys(actions).map((creator) => [creator, () => {}]);
    Object.assign(actions, Object.fromEntries(silent), mockedActions);
    setEventSender(async () => {});
  }

  NavigationService.setTopLevelNavigator(rootNavigation);
  resetNavigation();
  rootNavigation.navigate(name, params);
  render(
    <Provider store={store}>
      <OpenedScreen openedRoute={getFocusedRoute(getNavigationState())} />
    </Provider>,
  );
  // The screen's file is read, then what it asks at first is answered.
  await act(async () => {});
  await act(async () => {});
}

/** The route that has the focus, with its params. */
export function currentRoute(): Omit<Route, 'key'> {
  const { name, params } = getFocusedRoute(getNavigationState());
  return { name, ...(params && { params }) };
}

/** Draws the entry for as long as the navigator keeps it, as the stacks do. */
function OpenedScreen({ openedRoute }: { openedRoute: Route }) {
  const state = useNavigationState();
  const [isSignIn] = useState(() => state.stacks.Auth.includes(openedRoute));
  const route = getOpenRoutes(state).find(({ key }) => key === openedRoute.key);
  if (!route) return null;
  const wrapper = isSignIn ? 'withAuthScreen' : tabRoutes[route.name as TabRouteName].wrapper;
  // Under another screen it would freeze, and React's `act` cannot wait for that.
  return <RouteScreen route={route} wrapper={wrapper} freezeOnBlur={false} />;
}
