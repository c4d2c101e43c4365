import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { Actions } from '../../../api';
import * as analytics from '../../../core/analytics';
import type { JoinedLeaguesResponse } from '../../../core/records/league';
import { SuperstarComparisonCard } from './SuperstarComparisonCard';

const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const scrollNow = jest.fn();

function show(response: JoinedLeaguesResponse) {
  const joinedLeaguesByMatchId: Actions['joinedLeaguesByMatchId'] = async (_id, onLoaded) => {
    onLoaded?.(response);
    return true;
  };
  const actions = { joinedLeaguesByMatchId };
  render(<SuperstarComparisonCard matchId={7} userId={1} {...{ actions, scrollNow }} />);
}
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the missed winnings expand to their leagues, and the page scrolls to them', () => {
  show({
    super_star_league_comparison: {
      my_top_squad: { team_name: 'Squad 2', total_points: 601.5 },
      super_star_league_comparisons: [{ won_amount: 3000, rank: 3 }, { won_amount: 250.5 }, {}],
    },
  });
  expect(screen.getByText('₹3,250.5')).toBeOnTheScreen();

  fireEvent.press(screen.getByText(/SHOW HOW/));
  expect(events).toHaveBeenCalledWith('superstar_potential_winnings', 1, { match_id: 7 });
  pass(300);
  expect(screen.queryByText('Your Rank 3')).toBeNull();
  pass(300);
  expect(screen.getByText('Your Rank 3')).toBeOnTheScreen();
  pass(200);
  expect(scrollNow).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText(/OKAY/));
  pass(400);
  expect(screen.queryByText('Your Rank 3')).toBeNull();
  expect(scrollNow).toHaveBeenCalledTimes(2);
  expect(events).toHaveBeenCalledTimes(1);
});

test.each<[string, JoinedLeaguesResponse]>([
  ['without such leagues', {}],
  ['for users who have won as much', { leagues: [{ won_amount: 100 }, {}, { won_amount: 15 }] }],
])('%s, there is no card', (_case, response) => {
  const super_star_league_comparisons = response.leagues && [{ won_amount: 115 }];
  show({ ...response, super_star_league_comparison: { super_star_league_comparisons } });
  expect(screen.toJSON()).toBeNull();
});
