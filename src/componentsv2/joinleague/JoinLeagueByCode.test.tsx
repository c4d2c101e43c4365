import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import type { League } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import type { Routes } from '../../shell/navigation/params';

type Respond = (league?: League | null) => void;

/** Each request stays open until `respond` is called. */
let requests: { code: string; isQuiet: boolean; respond: Respond }[];
const showErrorMessage = jest.fn();
const getLeagueByCode: Actions['getLeagueByCode'] = async (_sport, code, response, isQuiet) => {
  await new Promise<void>((resolve) => {
    const respondOnce: Respond = (league) => {
      response?.(league);
      resolve();
    };
    requests.push({ code, isQuiet: !!isQuiet, respond: respondOnce });
  });
};

const open = (
  params?: Partial<Routes['JoinLeagueByCode']>,
  squads = 1,
  matchStatus: MatchStatus = 'upcoming',
) => {
  requests = [];
  showErrorMessage.mockClear();
  return openScreen('JoinLeagueByCode', {
    params,
    store: {
      leaguesReducer: {
        matchId: 7,
        matchData: { 7: { name: 'Comets vs Sabres', matchStatus, sportId: 1 } },
        squadsByMatchId: { 7: { squads: Array.from({ length: squads }, () => ({})) } },
      },
    },
    actions: { getLeagueByCode, showErrorMessage },
  });
};

const league: League = { id: 5, match_id: 7, league_type: 'head_to_head', max_limit: 2 };
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('League Code'), text);
const respond = (found?: League | null, request = requests.at(-1)) =>
  act(async () => request?.respond(found));
const join = () => fireEvent.press(screen.getByRole('button', { name: 'JOIN' }));

test('late responses are ignored, and the last league stays during corrections', async () => {
  await open();
  type('ABCDEFG');
  screen.getByText('Enter minimum 8 characters');
  expect(requests).toEqual([]);

  type('ABCDEFGH');
  type('ABCDEFGX');
  await respond(null);
  await respond(league, requests[0]);
  screen.getByText('Enter valid code');
  expect(screen.queryByText('Head to Head')).toBeNull();

  type('ABCDEFGH ');
  expect(requests.at(-1)).toMatchObject({ code: 'ABCDEFGH', isQuiet: true });
  await respond(league);
  screen.getByText('Head to Head');
  type('ABCDEFG');
  screen.getByText('Head to Head');
  join();
  expect(requests).toHaveLength(3);
});

test('several taps on JOIN open the league once', async () => {
  await open({ leagueCode: 'ABCDEFGH' });
  await respond(league);
  join();
  join();
  expect(requests).toHaveLength(2);
  await respond(league);
  expect(currentRoute()).toEqual({ name: 'JoinLeague', params: { league_id: 5, match_id: 7 } });
});

test.each<[MatchStatus, string]>([
  ['ongoing', 'Match open Failed'],
  ['completed', 'Match is over'],
  ['cancelled', 'Match cancelled'],
])('JOIN shows an error message if the match is %s', async (matchStatus, title) => {
  await open({ leagueCode: 'ABCDEFGH' }, 1, matchStatus);
  await respond(league);
  await act(async () => join());
  expect(showErrorMessage).toHaveBeenCalledWith(expect.objectContaining({ title }));
});

test('JOIN does not open the league if the code has changed since the tap', async () => {
  await open({ leagueCode: 'ABCDEFGH' });
  await respond(league);
  join();
  const joinRequest = requests.at(-1);
  type('ABCDEFGX');
  await respond(league, joinRequest);
  expect(currentRoute().name).toBe('JoinLeagueByCode');
});

test('a user without squads can create one for the league', async () => {
  jest.useFakeTimers();
  await open({ leagueCode: 'ABCDEFGH' }, 0);
  await respond(league);
  join();
  await respond(league);
  fireEvent.press(screen.getByText('CREATE'));
  act(() => jest.advanceTimersByTime(100));
  jest.useRealTimers();
  expect(currentRoute()).toEqual({
    name: 'PickSquad',
    params: { matchId: 7, sportId: 1, leagueCode: 5 },
  });
});

test('the squad count of an invitation only applies to its own code', async () => {
  await open({ leagueCode: 'ABCDEFGH', totalJoined: 1 }, 2);
  const single = { ...league, winning_amount_splitup: { multipleEntryAllowed: false } };
  await respond(single);
  join();
  await respond(single);
  expect(showErrorMessage).toHaveBeenCalledWith({
    title: 'Join League Failed',
    description: 'Multiple Entry not allowed for this league.',
    isSuccess: false,
  });
  type('ABCDEFGX');
  await respond(single);
  join();
  await respond(single);
  expect(currentRoute().name).toBe('JoinLeague');
});

test('after a failed request, the code is looked up again instead of rejected', async () => {
  jest.useFakeTimers();
  await open();
  type('ABCDEFGH');
  await respond(undefined);
  expect(screen.queryByText('Enter valid code')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(requests).toHaveLength(2);
  await respond(null);
  screen.getByText('Enter valid code');
  jest.useRealTimers();
});
