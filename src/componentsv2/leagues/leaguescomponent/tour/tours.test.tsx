/*
 * Opens the whole Leagues screen with a prepared store and mocked actions, then checks how the two
 * tours advance and end. The coach tour is driven by coachMarkStatus and coachMarkSteps, the tour
 * for new users by their tooltip counterparts. The ending of a tour is observed through calls to
 * the mocked actions, not through the store.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../../../../test/openScreen';

// Next moves from the first text to the second without an action, so the position within the
// league steps isn't reported through CoachMarkSteps. Skip makes exactly one call, to
// setCoachMarks.
test('the coach explains the parts of a league until the user skips the tour', async () => {
  const CoachMarkSteps = jest.fn();
  const setCoachMarks = jest.fn();
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming' },
    store: { userReducer: { coachMarkStatus: true, coachMarkSteps: 4 } },
    actions: { CoachMarkSteps, setCoachMarks },
  });
  fireEvent.press(await screen.findByText("LET'S JOIN LEAGUE"));
  screen.getByText('1/7');
  fireEvent.press(screen.getByText('Next'));
  screen.getByText('This is the total number of squads that can join in the league');
  fireEvent.press(screen.getByText('Skip'));
  expect(setCoachMarks).toHaveBeenCalledTimes(1);
  expect(CoachMarkSteps).not.toHaveBeenCalled();
});

test('during the tour for new users, the tab bar leads back to the leagues', async () => {
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming', activeTab: 'mysquads' },
    store: { userReducer: { tooltipCoachMarkStatus: true, tooltipCoachMarkSteps: 3 } },
  });
  // Pressing Join leaves the squads, and the tab for them is then gone from the bar.
  fireEvent.press(await screen.findByRole('tab', { name: 'Join' }));
  expect(screen.queryByRole('tab', { name: 'My Squads' })).toBeNull();
});

test('the tour for new users ends after the first league', async () => {
  // The fake clock must be in place before the screen opens, because the timer under test starts
  // when the tour mounts.
  jest.useFakeTimers();
  const setTooltipCoachMarks = jest.fn();
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming', joinedTooltipCoachmark: true },
    store: { userReducer: { tooltipCoachMarkStatus: true, tooltipCoachMarkSteps: 3 } },
    actions: { setTooltipCoachMarks },
  });
  screen.getByText('Create a Squad');
  // Matches the duration of the last hint in TooltipTour, so the two must change together.
  jest.advanceTimersByTime(4000);
  expect(setTooltipCoachMarks).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

/**
 * Builds one league for match 7 with 60 places. The default of 5 entries leaves room, while 60
 * entries make it full.
 */
const createLeagues = (isForNew: boolean, total_count = 5) => ({
  leagueTypeAvailable: { 7: ['pyramid'] },
  leaguesByMatchId: {
    7: {
      pyramid: [
        {
          id: 1,
          max_limit: 60,
          total_count,
          winning_amount_splitup: { new_user_league: isForNew },
        },
      ],
    },
  },
});

// The last column is the expected number of calls that end the tour. The loading case supplies no
// leagues and no league types, which must not be taken for a match without a suitable league.
test.each([
  ['continues if a league is for new users', createLeagues(true), 0],
  ['continues while the leagues load', {}, 0],
  ['ends if no league is for new users', createLeagues(false), 1],
  ['ends if that league is full', createLeagues(true, 60), 1],
])('the tour for new users %s', async (_what, leaguesReducer, times) => {
  const setTooltipCoachMarks = jest.fn();
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming' },
    store: { leaguesReducer, userReducer: { tooltipCoachMarkStatus: true } },
    actions: { setTooltipCoachMarks },
  });
  expect(setTooltipCoachMarks).toHaveBeenCalledTimes(times);
});
