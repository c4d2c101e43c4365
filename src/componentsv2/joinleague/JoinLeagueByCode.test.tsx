import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import type { League } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import type { Routes } from '../../shell/navigation/params';

type Answer = (league?: League | null) => void;

/** What was asked of the server, each with its answer to come. */
let questions: { code: string; isQuiet: boolean; answer: Answer }[];
const showErrorMessage = jest.fn();
const getLeagueByCode: Actions['getLeagueByCode'] = async (_sport, code, response, isQuiet) => {
  await new Promise<void>((resolve) => {
    const reply: Answer = (league) => {
      response?.(league);
      resolve();
    };
    questions.push({ code, isQuiet: !!isQuiet, answer: reply });
  });
};

const open = (
  params?: Partial<Routes['JoinLeagueByCode']>,
  squads = 1,
  matchStatus: MatchStatus = 'upcoming',
) => {
  questions = [];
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
const answer = (found?: League | null, question = questions.at(-1)) =>
  act(async () => question?.answer(found));
const join = () => fireEvent.press(screen.getByRole('button', { name: 'JOIN' }));

test('only the answer to the code that stands there counts, and its league stays while it is corrected', async () => {
  await open();
  type('ABCDEFG');
  screen.getByText('Enter minimum 8 characters');
  expect(questions).toEqual([]);

  type('ABCDEFGH');
  type('ABCDEFGX');
  await answer(null);
  await answer(league, questions[0]);
  screen.getByText('Enter valid code');
  expect(screen.queryByText('Head to Head')).toBeNull();

  type('ABCDEFGH ');
  expect(questions.at(-1)).toMatchObject({ code: 'ABCDEFGH', isQuiet: true });
  await answer(league);
  screen.getByText('Head to Head');
  type('ABCDEFG');
  screen.getByText('Head to Head');
  join();
  expect(questions).toHaveLength(3);
});

test('a code leads to its league once, however often JOIN is pressed', async () => {
  await open({ leagueCode: 'ABCDEFGH' });
  await answer(league);
  join();
  join();
  expect(questions).toHaveLength(2);
  await answer(league);
  expect(currentRoute()).toEqual({ name: 'JoinLeague', params: { league_id: 5, match_id: 7 } });
});

test.each<[MatchStatus, string]>([
  ['ongoing', 'Match open Failed'],
  ['completed', 'Match is over'],
  ['cancelled', 'Match cancelled'],
])('JOIN says why the match is closed if it is %s', async (matchStatus, title) => {
  await open({ leagueCode: 'ABCDEFGH' }, 1, matchStatus);
  await answer(league);
  await act(async () => join());
  expect(showErrorMessage).toHaveBeenCalledWith(expect.objectContaining({ title }));
});

test('whoever has changed the code meanwhile stays where they are', async () => {
  await open({ leagueCode: 'ABCDEFGH' });
  await answer(league);
  join();
  const asked = questions.at(-1);
  type('ABCDEFGX');
  await answer(league, asked);
  expect(currentRoute().name).toBe('JoinLeagueByCode');
});

test('without a squad to spare a new one is made for the league', async () => {
  jest.useFakeTimers();
  await open({ leagueCode: 'ABCDEFGH' }, 0);
  await answer(league);
  join();
  await answer(league);
  fireEvent.press(screen.getByText('CREATE'));
  act(() => jest.advanceTimersByTime(100));
  jest.useRealTimers();
  expect(currentRoute()).toEqual({
    name: 'PickSquad',
    params: { matchId: 7, sportId: 1, leagueCode: 5 },
  });
});

test('what an invitation told holds for its own code alone', async () => {
  await open({ leagueCode: 'ABCDEFGH', totalJoined: 1 }, 2);
  const single = { ...league, winning_amount_splitup: { multipleEntryAllowed: false } };
  await answer(single);
  join();
  await answer(single);
  expect(showErrorMessage).toHaveBeenCalledWith({
    title: 'Join League Failed',
    description: 'Multiple Entry not allowed for this league.',
    isSuccess: false,
  });
  type('ABCDEFGX');
  await answer(single);
  join();
  await answer(single);
  expect(currentRoute().name).toBe('JoinLeague');
});

test('a code that could not be looked up is not called wrong, and is looked up again', async () => {
  jest.useFakeTimers();
  await open();
  type('ABCDEFGH');
  await answer(undefined);
  expect(screen.queryByText('Enter valid code')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(questions).toHaveLength(2);
  await answer(null);
  screen.getByText('Enter valid code');
  jest.useRealTimers();
});
