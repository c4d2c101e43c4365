import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { app } from '../../../test/platform/app';
import { showErrorMessage } from '../../api/common';
import { store } from '../../core/store';
import { type Navigation, NavigationService } from '../../shell/NavigationService';
import { Button } from '../Button';
import { ScreenToast } from './ScreenToast';
import { ToastMessage } from './ToastMessage';

type Props = Partial<React.ComponentProps<typeof ToastMessage>>;

const hide = jest.fn();
const navigate = jest.fn();
const goBack = jest.fn();
const host = (routeName: string) =>
  ({
    navigate,
    getParam: () => undefined,
    state: { routeName, key: routeName },
  }) as unknown as Navigation<object>;

const toast = (props: Props) => <ToastMessage title="Saved" hideErrorMessage={hide} {...props} />;
const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  const navigateByName = navigate;
  NavigationService.setTopLevelNavigator({ navigate, navigateByName, goBack, dispatch: goBack });
  jest.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') });
  jest.clearAllMocks();
});

test.each<[string, Props, number]>([
  ['a success', { isSuccess: true }, 3600],
  ['a failure', {}, 4000],
  ['earned XP', { type: 'xp', xp: 25 }, 3000],
  ['a notification', { type: 'notification', description: 'Line-ups are out' }, 5000],
])(
  'the toast for %s hides after its time, but not after its screen has closed',
  (_, props, time) => {
    render(toast(props));
    advance(time - 1);
    expect(hide).not.toHaveBeenCalled();
    advance(1);
    expect(hide).toHaveBeenCalledTimes(1);

    screen.rerender(toast({ ...props, title: 'Saved again' }));
    screen.unmount();
    render(toast(props));
    screen.unmount();
    advance(10_000);
    expect(hide).toHaveBeenCalledTimes(1);
  },
);

test('each error is shown for its full time, and hidden by the next attempt', () => {
  const fail = () => store.dispatch(showErrorMessage({ title: 'Not sent' }));
  const failLate = () => void setTimeout(fail, 200);
  render(
    <>
      <Button label="SEND" onPress={failLate} />
      <ScreenToast />
    </>,
  );
  const send = () => fireEvent.press(screen.getByText('SEND'));
  send();
  advance(200 + 3900);
  screen.getByText('Not sent');
  send();
  expect(screen.queryByText('Not sent')).toBeNull();
  advance(200);
  screen.getByText('Not sent');

  advance(3000);
  act(fail);
  advance(3999);
  screen.getByText('Not sent');
  advance(1);
  expect(screen.queryByText('Not sent')).toBeNull();
});

test('a toast is announced once, and its time continues on the next screen', () => {
  const readOut = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const description = 'Good luck!';
  act(() =>
    store.dispatch(showErrorMessage({ title: 'Squad saved', description, isSuccess: true })),
  );
  render(<ScreenToast />);
  advance(3000);
  screen.unmount();
  render(<ScreenToast />);
  advance(599);
  expect(screen.getByText('Squad saved')).toBeOnTheScreen();
  advance(1);
  expect(screen.queryByText('Squad saved')).toBeNull();
  expect(readOut.mock.calls).toEqual([['Squad saved. Good luck!']]);
});

test('a toast from the background is shown when the user returns', () => {
  render(<ScreenToast />);
  act(() => app.enter('background'));
  act(() => store.dispatch(showErrorMessage({ title: 'Joined' })));
  advance(60_000);
  act(() => app.enter('active'));
  screen.getByText('Joined');
  advance(4000);
  expect(screen.queryByText('Joined')).toBeNull();
});

test('a tapped toast hides once', () => {
  render(toast({ isSuccess: true }));
  fireEvent.press(screen.getByText('Saved'));
  advance(10_000);
  expect(hide).toHaveBeenCalledTimes(1);
});

test('a notification opens the alerts, and stays until it is closed', () => {
  render(toast({ type: 'notification', navigation: host('Wallet') }));
  fireEvent.press(screen.getByText('Saved'));
  expect(navigate).toHaveBeenCalledWith('Alerts');
  expect(hide).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(hide).toHaveBeenCalledTimes(1);
});

const offer = { match_id: '7', league_id: '71', reward_text: 'a free squad', slots_left: '3' };
const open = { ...offer, match_start_time: '2026-03-01T13:00:00Z' };

test.each([
  ['Join now', open, 'Leagues'],
  ['Join upcoming Matches', offer, 'MatchesList'],
])('"%s" hides the offer, and then opens its screen', (label, offer_data, route) => {
  render(toast({ type: 'league_offer_modal', offer_data, navigation: host('MatchesList') }));
  advance(60_000);
  expect(hide).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole('button', { name: label }));
  expect(hide).toHaveBeenCalledTimes(1);
  screen.unmount();
  advance(299);
  expect(navigate).not.toHaveBeenCalled();
  advance(1);
  expect(navigate.mock.calls[0][0]).toBe(route);
});

test('offers are not shown while the user picks a squad', () => {
  render(toast({ type: 'league_offer_modal', offer_data: open, navigation: host('PickSquad') }));
  expect(screen.toJSON()).toBeNull();
});
