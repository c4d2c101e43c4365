import { act, fireEvent, screen } from '@testing-library/react-native';

import { here, openScreen } from '../../../test/openScreen';
import { loadedSound } from '../../../test/platform/sound';
import { storage } from '../../../test/platform/storage';
import { webView } from '../../../test/platform/webView';
import type { Actions } from '../../api';
import * as claiming from '../../api/claimGame';
import type { DailyCheckinGameData } from '../../core/records/social';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/claimGame');
const { claimGame } = jest.mocked(claiming);

const answers = (game: DailyCheckinGameData) =>
  jest.fn<Promise<boolean>, Parameters<Actions['dailyCheckinClaim']>>(async (onGame) => {
    onGame?.(game);
    return true;
  });

test.each([
  ['still to play', true, 0, 'SKIP'],
  ['played, with Glimmo for another game', false, 5, 'Swipe to play again'],
  ['played, without Glimmo', false, 0, 'EARN GLIMMO'],
])('a game that is %s', async (_state, enable_checkin, perq, control) => {
  await openScreen('DailyCheckIn', {
    store: { userReducer: { walletBalance: { perq } } },
    actions: { dailyCheckinClaim: answers({ enable_checkin }) },
  });
  const controls = ['SKIP', 'Swipe to play again', 'EARN GLIMMO'];
  expect(controls.filter((text) => screen.queryByText(text))).toEqual([control]);
});

test('who cannot see the ball to swipe plays again with a double tap', async () => {
  await openScreen('DailyCheckIn', {
    store: { userReducer: { walletBalance: { perq: 5 } } },
    actions: { dailyCheckinClaim: answers({ enable_checkin: false }) },
  });
  const ball = screen.getByRole('button', { name: 'Swipe to play again' });
  expect(ball).toHaveProp('accessibilityActions', [{ name: 'activate' }]);
  fireEvent(ball, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  screen.getByLabelText('Head Ball');
});

test('it is loaded again when the first answer got lost, and whenever the user comes back', async () => {
  const dailyCheckinClaim = answers({ enable_checkin: true }).mockResolvedValueOnce(false);
  await openScreen('DailyCheckIn', { actions: { dailyCheckinClaim } });
  await act(async () => fireEvent.press(screen.getByText('TRY AGAIN')));
  screen.getByText('SKIP');
  await act(async () => NavigationService.navigate('BalanceBall'));
  await act(async () => NavigationService.goBack());
  expect(dailyCheckinClaim).toHaveBeenCalledTimes(3);
});

const play = async (days: number) => {
  await openScreen('BalanceBall', {
    params: { repeat: false },
    store: { socialReducer: { dailycheckin: { checkins_completed: days } } },
    actions: {},
  });
};
const end = (text: string) => act(async () => webView.props.onMessage?.(text));

test('a score that got lost can be sent again, and brings its reward', async () => {
  await storage.set('phone_shacking', 'viewed');
  claimGame.mockResolvedValueOnce({}).mockResolvedValueOnce({
    scores: { latest: 23 },
    claimed_reward: { reward_type: 'xp', xp_earned: 40 },
    nextTarget: { score: 35, reward_type: 'perq', reward_count: 25 },
  });
  await play(21);
  expect(webView.props.script).toBe('gameLife = 3; true;');
  await end('23.9');
  await act(async () => fireEvent.press(screen.getByText('Try again')));
  expect(claimGame.mock.calls).toEqual([
    [23, false],
    [23, false],
  ]);
  screen.getByText('40 XP');
  screen.getByText('Score 35 Points to get');
  expect(loadedSound.play).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(here().name).not.toBe('BalanceBall');
});

test('how to steer is taught once', async () => {
  await storage.remove(['phone_shacking']);
  await play(1);
  await act(async () => fireEvent.press(screen.getByText('GOT IT')));
  expect(screen.queryByText('GOT IT')).toBeNull();
  expect(await storage.get('phone_shacking')).toBe('viewed');
});
