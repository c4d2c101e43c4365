import { act, render } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import * as chat from '../api/chat/graphqlRequests';
import * as t from '../core/actionTypes';
import { rootReducer } from '../core/store/rootReducer';
import { createNavigation } from './navigation/navigator';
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
} from './wrappers';

jest.mock('../api', () => ({ actions: { logout: () => {} } }));
jest.mock('../api/chat/graphqlRequests', () => ({ query: jest.fn(), mutate: jest.fn() }));

const query = jest.mocked(chat.query);
const mutate = jest.mocked(chat.mutate);

/** Renders a screen in a wrapper. Returns the props of each render. */
function renderWrapped(wrap: (screen: (props: object) => null) => ScreenComponent, params = {}) {
  const renderedProps: Record<string, unknown>[] = [];
  const Screen = wrap((props) => {
    renderedProps.push({ ...props });
    return null;
  });
  const store = createStore(rootReducer);
  store.dispatch({ type: t.LOGIN, userData: { id: 5 } });
  const navigation = createNavigation({ key: 'a', name: 'Leagues', params });
  render(
    <Provider store={store}>
      <Screen navigation={navigation} />
    </Provider>,
  );
  return { renderedProps, store };
}

const commonProps = ['actions', 'commonReducer', 'navigation', 'userReducer'];

test.each([
  ['withAuthScreen', withAuthScreen, ['theme']],
  ['withMatchListScreen', withMatchListScreen, ['matchReducer']],
  ['withSurveyScreen', withSurveyScreen, ['matchReducer', 'theme']],
  ['withProfileScreen', withProfileScreen, ['matchReducer', 'socialReducer']],
  ['withAppScreen', withAppScreen, ['matchReducer', 'socialReducer', 'theme']],
  [
    'withLeagueScreen',
    withLeagueScreen,
    ['leaguesReducer', 'matchReducer', 'socialReducer', 'theme'],
  ],
  [
    'withSocialScreen',
    withSocialScreen,
    ['leaguesReducer', 'matchReducer', 'socialReducer', 'theme'],
  ],
])('%s passes its slices of the store', (_name, wrap, extraProps) => {
  const { renderedProps } = renderWrapped(wrap);
  expect(Object.keys(renderedProps[0] ?? {}).sort()).toEqual(
    [...commonProps, ...extraProps].sort(),
  );
});

test('a screen re-renders only for its own slices', () => {
  const { renderedProps, store } = renderWrapped(withAuthScreen);
  act(() => void store.dispatch({ type: t.UNREAD_CHATS, unreadChats: 3 }));
  expect(renderedProps).toHaveLength(1);
  act(() => void store.dispatch({ type: t.CHANGE_THEME, theme: 'dark' }));
  expect(renderedProps.at(-1)?.theme).toBe('dark');
});

test.each([
  ['a user outside the room joins it', { getUser: [{ id: 'u5', chatIdList: ['1_2_league'] }] }, 1],
  ['a member does not join again', { getUser: [{ id: 'u5', chatIdList: ['7_9_league'] }] }, 0],
  ['a user without a chat account does not join', { getUser: [] }, 0],
])('league chat: %s', async (_case, data, expectedJoins) => {
  query.mockReset().mockResolvedValue(data);
  mutate.mockReset().mockRejectedValue(new Error('down'));

  renderWrapped(withLeagueChatScreen, { leagueId: 9, matchId: 7 });
  await act(async () => {});

  expect(query).toHaveBeenCalledTimes(1);
  expect(query.mock.calls[0]?.[1]).toEqual({ userId: 5 });
  expect(mutate).toHaveBeenCalledTimes(expectedJoins);
  if (expectedJoins) {
    expect(mutate.mock.calls[0]?.[1]).toEqual({
      id: 'u5',
      userId: 5,
      chatId: '7_9_league',
      type: 'public',
    });
  }
});

test('effect events of a screen see its latest props', () => {
  jest.useFakeTimers();
  const userIds: unknown[] = [];
  const Screen = withAuthScreen(({ userReducer }) => {
    const recordUserId = useEffectEvent(() => userIds.push(userReducer.userData.id));
    useEffect(() => {
      setTimeout(() => recordUserId(), 500);
    }, []);
    return null;
  });
  const store = createStore(rootReducer);
  render(
    <Provider store={store}>
      <Screen navigation={createNavigation({ key: 'a', name: 'Otp' })} />
    </Provider>,
  );
  act(() => void store.dispatch({ type: t.LOGIN, userData: { id: 5 } }));
  act(() => jest.runAllTimers());
  expect(userIds).toEqual([5]);
});
