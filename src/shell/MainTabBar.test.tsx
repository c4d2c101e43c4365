import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { nativeEvent } from '../../test/platform/nativeModules';
import { updates } from '../../test/platform/updates';
import * as t from '../core/actionTypes';
import { rootReducer } from '../core/store/rootReducer';
import { MainTabBar } from './MainTabBar';
import { tabs } from './navigation/routes';

const jumpTo = jest.fn<void, [string]>();
const items = tabs.map((name) => ({ key: name, routeName: name }));
const [play] = items;

function renderTabBar() {
  const store = createStore(rootReducer);
  render(
    <Provider store={store}>
      {play && <MainTabBar items={items} activeTab={play} jumpTo={jumpTo} />}
    </Provider>,
  );
  return store;
}

const getTabLabels = () => screen.queryAllByRole('tab').map((tab) => tab.props.accessibilityLabel);

test('the tabs show the balance and the number of unread chats', () => {
  const store = renderTabBar();
  expect(getTabLabels()).toEqual(['Play', 'My Matches', 'Chat', 'Wallet', 'Others']);

  act(() => {
    store.dispatch({ type: t.UNREAD_CHATS, unreadChats: 12 });
    store.dispatch({
      type: t.GET_WITHDRAW_INFO,
      walletBalance: { total_amount: 123456.5 },
      userData: {},
    });
  });
  screen.getByText('10+');
  screen.getByText('₹1,23,456.5');
  expect(getTabLabels()).toContain('Wallet, ₹1,23,456.5');

  fireEvent.press(screen.getByRole('tab', { name: 'Chat, 12 unread' }));
  expect(jumpTo).toHaveBeenCalledWith('Alerts');
});

test('a downloaded update offers a restart once the tour has ended', () => {
  const store = renderTabBar();
  act(
    () => void store.dispatch({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: true }),
  );
  act(() => nativeEvent('showRestartSnackBar'));
  expect(screen.toJSON()).toBeNull();

  act(
    () => void store.dispatch({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: false }),
  );
  const calls: string[] = [];
  updates.allowRestarts.mockImplementation(() => void calls.push('allow'));
  updates.restart.mockImplementation(() => void calls.push('restart'));
  fireEvent.press(screen.getByRole('button', { name: 'RESTART' }));
  expect(calls).toEqual(['allow', 'restart']);
});
