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
import { WaitingTaps } from '../src/ui/hooks/useAfterRender';

// If a test has not started the sandbox, the app only shows a connection error.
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
  /** Fields of the signed-in user. */
  user?: UserData;
  /** Other parts of the Redux store. */
  store?: Slices;
  /** Mocked action creators. All others do nothing. If missing, the sandbox responds. */
  actions?: Partial<Actions>;
}

const realActions = { ...actions };
let stateBefore: RootState;

function replaceState(state: RootState): void {
  store.replaceReducer(() => state);
  store.replaceReducer(rootReducer);
}

// A user who was signed in before all tests stays signed in. Changes by a single test are reset.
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
 * Opens a route with its wrapper, the app's Redux store and its navigator. `currentRoute()` returns
 * the focused route. Use `NavigationService` to cover the screen, or to return to it.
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
      <WaitingTaps />
      <OpenedScreen openedRoute={getFocusedRoute(getNavigationState())} />
    </Provider>,
  );
  // The first call loads the screen's file, the second one waits for its first requests.
  await act(async () => {});
  await act(async () => {});
}

export function currentRoute(): Omit<Route, 'key'> {
  const { name, params } = getFocusedRoute(getNavigationState());
  return { name, ...(params && { params }) };
}

/** Renders the route until the navigator removes it. */
function OpenedScreen({ openedRoute }: { openedRoute: Route }) {
  const state = useNavigationState();
  const [isSignIn] = useState(() => state.stacks.Auth.includes(openedRoute));
  const route = getOpenRoutes(state).find(({ key }) => key === openedRoute.key);
  if (!route) return null;
  const wrapper = isSignIn ? 'withAuthScreen' : tabRoutes[route.name as TabRouteName].wrapper;
  // React's `act` cannot wait for frozen screens.
  return <RouteScreen route={route} wrapper={wrapper} freezeOnBlur={false} />;
}
