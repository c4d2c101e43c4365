import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../shell/joinLeagueChat', () => ({ joinLeagueChat: async () => 0 }));

const rivalInfo = { id: 90, user_id: 9, user_profile_name: 'Rival', total_points: 100 };
const squad = { squad: [1, 2], captain: 1, vice_captain: 2 };
const getTeamComparison = jest.fn<Promise<boolean>, unknown[]>();
const response = (rival: number, own: number) => async () => {
  store.dispatch({
    type: t.COMPARISON_SQUAD,
    rivalSquad: { ...squad, id: 90, total_points: rival },
    userSquad: [{ ...squad, id: 2, total_points: own }],
    rivalInfo,
  });
  return true;
};
const playersByMatchId = async () => true;
const updatePoints = (updatedAt: string) =>
  act(async () => {
    const match = { id: 7, sport_id: 1, match_status: 'ongoing' } as const;
    const leaguesData = {
      match,
      leagues: [{ id: 5, match_id: 7, points_last_updated: updatedAt }],
    };
    store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData });
  });

test('a comparison updates with the points of its league, and stays after a failure', async () => {
  const players = [1, 2].map((id) => ({ id, name: `Player ${id}` }));
  let reply = () => {};
  const late = new Promise<void>((resolve) => {
    reply = resolve;
  });
  getTeamComparison.mockImplementationOnce(() => late.then(response(110, 120)));
  await openScreen('TeamComparison', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'ongoing', leagueId: 5, rivalInfo },
    user: { id: 3 },
    // The same rival's squad, as compared in another league.
    store: {
      leaguesReducer: {
        squadsByMatchId: { 7: { players } },
        rivalSquad: { ...squad, id: 90 },
        userSquad: [{ ...squad, id: 1, total_points: 55 }],
      },
    },
    actions: { getTeamComparison, playersByMatchId },
  });
  expect(screen.queryByText('55')).toBeNull();
  await act(async () => reply());
  screen.getByText('110');
  screen.getByText('120');

  getTeamComparison.mockImplementationOnce(response(111, 122));
  await updatePoints('2024-05-01T10:01:00Z');
  screen.getByText('111');
  screen.getByText('122');

  getTeamComparison.mockImplementationOnce(
    async () => !store.dispatch({ type: t.COMPARISON_SQUAD, unableToFetch: true }),
  );
  await updatePoints('2024-05-01T10:02:00Z');
  expect(getTeamComparison).toHaveBeenCalledTimes(3);
  screen.getByText('122');

  // Another request has loaded the end of the match, after which leagues are not polled.
  getTeamComparison.mockImplementationOnce(response(130, 140));
  const matchData = { id: 7, sport_id: 1, match_status: 'completed' } as const;
  await act(
    async () => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }),
  );
  screen.getByText('140');

  fireEvent.press(screen.getByLabelText('Squad preview'));
  expect(currentRoute()).toMatchObject({
    name: 'SquadPreview',
    params: { userData: { user_profile_name: 'Rival', total_points: 130 } },
  });
  act(() => NavigationService.goBack());
  fireEvent.press(screen.getAllByText('P 1')[0]!);
  expect(currentRoute()).toMatchObject({ name: 'CricketPlayerBreakDown', params: { matchId: 7 } });
});

test('the selected squad stays when another of the user’s squads overtakes it', async () => {
  const respondWithPoints = (first: number, second: number) => async () => {
    const userSquad = [
      { ...squad, id: 1, team_name: 'Squad 1', total_points: first },
      { ...squad, id: 2, team_name: 'Squad 2', total_points: second },
    ];
    const rivalSquad = { ...squad, id: 90 };
    store.dispatch({ type: t.COMPARISON_SQUAD, rivalSquad, userSquad, rivalInfo });
    return true;
  };
  getTeamComparison.mockImplementationOnce(respondWithPoints(55, 44));
  await openScreen('TeamComparison', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'ongoing', leagueId: 5, rivalInfo },
    user: { id: 3 },
    store: { leaguesReducer: { squadsByMatchId: { 7: { players: [{ id: 1 }] } } } },
    actions: { getTeamComparison, playersByMatchId },
  });
  screen.getByText('S1');
  getTeamComparison.mockImplementationOnce(respondWithPoints(56, 66));
  await updatePoints('2024-05-01T10:01:00Z');
  screen.getByText('S1');
  fireEvent.press(screen.getByLabelText('Previous squad'));
  screen.getByText('S2');
});
