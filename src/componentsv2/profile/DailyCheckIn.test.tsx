/*
 * Tests the daily check-in screen and the ball game through rendered screens, with the claim
 * request mocked and the sound, share sheet, storage and web view replaced by test doubles. The
 * first half covers the check-in screen: its buttons, accessibility, loading and sharing. The
 * second half plays a game by sending messages as the web page would. The tests of the game set
 * the tutorial key in storage first, because it decides what the screen shows.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { share } from '../../../test/platform/share';
import { loadedSound } from '../../../test/platform/sound';
import { storage } from '../../../test/platform/storage';
import { webView } from '../../../test/platform/webView';
import * as claiming from '../../api/claimGame';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

// Jest hoists this call above the imports, so the screens get the mocked `claimGame` too.
jest.mock('../../api/claimGame');
const { claimGame } = jest.mocked(claiming);

/**
 * `enable_checkin` tells whether today's game is still to be played, and `perq` is the balance for
 * another one. The claim action always succeeds here.
 */
const open = (enable_checkin: boolean, perq: number) =>
  openScreen('DailyCheckIn', {
    store: {
      userReducer: { walletBalance: { perq } },
      socialReducer: { dailycheckin: { enable_checkin } },
    },
    actions: { dailyCheckinClaim: async () => true },
  });

test.each([
  ['still to play', true, 0, 'SKIP'],
  ['played, with Glimmo for another game', false, 5, 'Swipe to play again'],
  ['played, without Glimmo', false, 0, 'EARN GLIMMO'],
])('the buttons of a game that is %s', async (_state, enable_checkin, perq, control) => {
  await open(enable_checkin, perq);
  const controls = ['SKIP', 'Swipe to play again', 'EARN GLIMMO'];
  // Filtering the full list checks two things at once: the expected control is there and the other
  // two are not.
  expect(controls.filter((text) => screen.queryByText(text))).toEqual([control]);
});

test('screen reader users play again with a double tap', async () => {
  await open(false, 5);
  const ball = screen.getByRole('button', { name: 'Swipe to play again' });
  expect(ball).toHaveProp('accessibilityActions', [{ name: 'activate' }]);
  // Sends the action that a screen reader triggers on a double tap, since a swipe is not practical
  // there.
  fireEvent(ball, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  screen.getByLabelText('Head Ball');
});

test('the open rewards sheet closes if the score of the last game arrives late', async () => {
  // The balance of 5 matters: once the check-in is disabled, the screen can offer another game
  // instead of 'EARN GLIMMO'.
  await open(true, 5);
  fireEvent.press(screen.getByText(/PLAY NOW/));
  screen.getByLabelText('Head Ball');
  // Stands for the late score: the store changes while the sheet is open.
  act(() => void store.dispatch({ type: t.DAILY_CHECKIN, gameData: { enable_checkin: false } }));
  screen.getByText('Swipe to play again');
  // While the sheet closes, `toBeNull` would print React's whole tree, which takes seconds.
  await waitFor(() => expect(screen.queryByLabelText('Head Ball')).not.toBeOnTheScreen());
});

test('the game is loaded again after a failure, and when the screen gets focus', async () => {
  // The one-time value is used first, so the first load fails and later ones succeed.
  const dailyCheckinClaim = jest.fn().mockResolvedValue(true).mockResolvedValueOnce(false);
  await openScreen('DailyCheckIn', { actions: { dailyCheckinClaim } });
  await act(async () => fireEvent.press(screen.getByText('TRY AGAIN')));
  screen.getByText('DAILY STRIKE');
  await act(async () => NavigationService.navigate('BalanceBall'));
  await act(async () => NavigationService.goBack());
  // One call on opening, one for 'TRY AGAIN' and one on the return from the game.
  expect(dailyCheckinClaim).toHaveBeenCalledTimes(3);
});

test('a screenshot is shared only if the screen is still visible', async () => {
  jest.useFakeTimers();
  // The async variant also lets promises settle between timers, which the capture and the share
  // need.
  const advance = () => act(() => jest.advanceTimersByTimeAsync(3000));
  await open(false, 0);
  fireEvent.press(screen.getByText('SHARE'));
  // Leaves the screen before the timers run, so the pending share must be dropped.
  act(() => NavigationService.navigate('ShareEarnPerqs'));
  await advance();
  expect(share.open).not.toHaveBeenCalled();
  await act(async () => NavigationService.goBack());
  fireEvent.press(screen.getByText('SHARE'));
  await advance();
  // The count covers the whole test, so it also shows that the first attempt was not merely
  // delayed.
  expect(share.open).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

const play = async (days: number) => {
  await openScreen('BalanceBall', {
    params: { repeat: false },
    store: { socialReducer: { dailycheckin: { checkins_completed: days } } },
    actions: {},
  });
};
/**
 * Calls the handler that the screen gave to the web view, with text as the page would send it.
 */
const finishGame = (text: string) => act(async () => webView.props.onMessage?.(text));

test('a score that got no response can be sent again, and shows its reward', async () => {
  // Without this the tutorial would open, and the reward stays hidden until it is done.
  await storage.set('phone_shacking', 'viewed');
  // The empty object stands for a missing response and leads to the retry dialog; the second call
  // brings the reward.
  claimGame.mockResolvedValueOnce({}).mockResolvedValueOnce({
    scores: { latest: 23 },
    claimed_reward: { reward_type: 'xp', xp_earned: 40 },
    nextTarget: { score: 35, reward_type: 'perq', reward_count: 25 },
  });
  await play(21);
  expect(webView.props.script).toBe('gameLife = 3; true;');
  // The fraction is cut off, so both claims below carry 23.
  await finishGame('23.9');
  await act(async () => fireEvent.press(screen.getByText('Try again')));
  // The second call shows that the retry repeats the same score and the same `repeat` flag.
  expect(claimGame.mock.calls).toEqual([
    [23, false],
    [23, false],
  ]);
  screen.getByText('40 XP');
  screen.getByText('Score 35 Points to get');
  // The failed claim must stay silent, so one sound is expected for two claims.
  expect(loadedSound.play).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(currentRoute().name).not.toBe('BalanceBall');
});

test('the tutorial is shown only once', async () => {
  // Removes the key that an earlier test may have left behind.
  await storage.remove(['phone_shacking']);
  await play(1);
  await act(async () => fireEvent.press(screen.getByText('GOT IT')));
  expect(screen.queryByText('GOT IT')).toBeNull();
  // The stored value is what keeps the tutorial away on the next visit.
  expect(await storage.get('phone_shacking')).toBe('viewed');
});
