import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { app } from '../../../test/platform/app';
import { backButton } from '../../../test/platform/backButton';
import { network } from '../../../test/platform/network';
import { TextView } from '../TextView';
import { Container } from './Container';

type Props = React.ComponentProps<typeof Container>;

const container = (props?: Props) => (
  <Container {...props}>
    <TextView>Matches</TextView>
  </Container>
);

const offline = 'NO INTERNET AVAILABLE';
const setConnected = (connected: boolean | null) => act(async () => network.report(connected));

beforeEach(() => jest.useFakeTimers());

test('screens are covered while offline, even after other screens have closed', async () => {
  render(container());
  const other = render(container());
  expect(screen.queryByText(offline)).toBeNull();

  await setConnected(false);
  expect(screen.getByText(offline)).toBeOnTheScreen();
  await setConnected(true);
  expect(screen.queryByText(offline)).toBeNull();

  other.unmount();
  render(container());
  await setConnected(null);
  expect(screen.getByText(offline)).toBeOnTheScreen();
});

test('connection losses are ignored while the app is not in the foreground', async () => {
  render(container());
  await act(async () => app.enter('background'));
  await setConnected(false);
  expect(screen.queryByText(offline)).toBeNull();
  await act(async () => app.enter('active'));
  expect(screen.queryByText(offline)).toBeNull();
  await setConnected(false);
  expect(screen.getByText(offline)).toBeOnTheScreen();
});

test('maintenance covers the screen until it ends, and only RETRY reacts', () => {
  const retry = jest.fn();
  render(container({ maintenanceStatus: true, retry, description: 'Back at six' }));
  act(() => jest.runOnlyPendingTimers());
  expect(screen.getByText('Back at six')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'RETRY' }));
  expect(retry).toHaveBeenCalledWith();

  expect(backButton.press()).toBe(true);
  expect(screen.getByText('Back at six')).toBeOnTheScreen();

  screen.rerender(container());
  expect(screen.queryByText('Back at six')).toBeNull();
  expect(backButton.press()).toBe(false);
});

test('the longer break replaces maintenance and has no button', () => {
  render(container({ maintenanceStatus: true, breakMaintenance: true }));
  expect(screen.getByText("We're taking a break.")).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});
