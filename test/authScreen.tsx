import { act, render } from '@testing-library/react-native';
import type { FunctionComponent } from 'react';
import { Provider } from 'react-redux';

import { store } from '../src/core/store';
import type { UserState } from '../src/core/store/userReducer';
import type { AuthScreenProps } from '../src/shell/wrappers';

export const navigate = jest.fn();

interface Surroundings {
  actions: object;
  user?: Partial<UserState>;
  params?: object;
}

/** Puts up a screen of sign-up or login by itself. */
export async function openAuthScreen(
  Screen: FunctionComponent<AuthScreenProps<never>>,
  { actions, user, params = {} }: Surroundings,
): Promise<void> {
  const { commonReducer, userReducer } = store.getState();
  const props = {
    actions,
    navigation: {
      navigate,
      isFocused: () => true,
      addListener: () => ({ remove: () => {} }),
      state: { params },
    },
    commonReducer,
    userReducer: { ...userReducer, ...user },
  } as unknown as AuthScreenProps<never>;
  render(
    <Provider store={store}>
      <Screen {...props} />
    </Provider>,
  );
  // What the phone and the servers are asked at first is answered.
  await act(async () => {});
}
