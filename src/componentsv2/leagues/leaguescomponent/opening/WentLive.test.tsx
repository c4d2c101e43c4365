import '../../../../../test/sandboxAddress';

import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '../../../../core/store';
import { WentLive } from './WentLive';

const begun = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
const open = (matchDate: string, matchId = 7) =>
  render(
    <Provider store={store}>
      <WentLive isUpcoming {...{ matchId, matchDate }} />
    </Provider>,
  );

test('who has read that the match is on is not stopped by the screen below with it', () => {
  const first = begun(5);
  const { unmount } = open(first);
  fireEvent.press(screen.getByText('Show upcoming matches'));
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  unmount();
  const below = open(first);
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  below.unmount();
  const later = open(begun(3));
  screen.getByText(/went LIVE/);
  later.unmount();
  // Another match that began together with it is news.
  open(first, 8);
  screen.getByText(/went LIVE/);
});
