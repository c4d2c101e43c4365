import { act, render } from '@testing-library/react-native';

import { app } from '../../../test/platform/app';
import { actions } from '../../api';
import { StartTime } from './StartTime';

const MINUTE = 60_000;

test("a match's leagues are reloaded if it started while the app was in the background", () => {
  const now = Date.parse('2026-03-01T12:00:00Z');
  jest.useFakeTimers({ now });
  const load = (name: 'getUpcomingMatches' | 'leaguesByMatchId' | 'joinedLeaguesByMatchId') =>
    jest.spyOn(actions, name).mockResolvedValue(true);
  const requests = [
    load('getUpcomingMatches'),
    load('leaguesByMatchId'),
    load('joinedLeaguesByMatchId'),
  ];
  jest.spyOn(actions, 'matchByMatchId').mockResolvedValue(true);
  render(<StartTime matchId={7} matchDate={new Date(now + 5 * MINUTE).toISOString()} />);
  act(() => jest.advanceTimersByTime(1000));

  app.enter('background');
  jest.setSystemTime(now + 60 * MINUTE);
  act(() => app.enter('active'));
  act(() => jest.advanceTimersByTime(2000));
  expect(requests.map((request) => request.mock.calls.length)).toEqual([1, 1, 1]);
});
