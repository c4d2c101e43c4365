import { act, render, screen } from '@testing-library/react-native';

import { StatusLine } from './StatusLine';

test('a match that starts while the user looks at it is reloaded', () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const load = async () => true;
  const actions = {
    matchByMatchId: load,
    getUpcomingMatches: load,
    getLiveMatches: jest.fn(load),
    showErrorMessage: () => {},
  };
  const match_date = new Date(Date.now() + 9000).toISOString();
  render(<StatusLine match={{ id: 7, match_status: 'upcoming', match_date }} actions={actions} />);
  act(() => jest.advanceTimersByTime(10_000));
  expect(screen.getByText('LIVE')).toBeOnTheScreen();
  expect(actions.getLiveMatches).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(6000));
  expect(actions.getLiveMatches).toHaveBeenCalledTimes(1);
});
