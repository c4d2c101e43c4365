/*
 * Tests the full score tab through the real Leagues screen and the real store, for cricket,
 * football and kabaddi matches. Each test opens a match with open(), may push a newer score with
 * updateScore(), and moves between tabs with openTab(). Network actions and analytics are mocked,
 * and the clock is fake, so the helpers advance time themselves to let the screen settle.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import * as analytics from '../../core/analytics';
import type { MatchData } from '../../core/records/match';
import type { BattingRow, Innings, MatchDetails } from '../../core/records/score';
import type { Player, Squad } from '../../core/records/squad';
import { store } from '../../core/store';
import * as table from '../../ui/Table';

/**
 * The stub outlives clearAllMocks, which forgets recorded calls but keeps implementations.
 */
const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const loadStatistics = jest.fn(async () => {});

/**
 * The changes are spread last, so they override the defaults. The short name "P 1" is what the
 * tests look for on the screen.
 */
const player = (id: number, team_id: number, total_points: number, changes?: Player): Player => ({
  id,
  team_id,
  total_points,
  name: `Player ${id}`,
  short_name: `P ${id}`,
  is_playing: true,
  ...changes,
});
/**
 * Players 1 and 3 tie at 40 points, which makes the order of equals visible. Player 4 has the most
 * points but isn't playing, so a list that wrongly included him would stand out. Player 5 is the
 * only one of the second team.
 */
const players = [
  player(1, 11, 40),
  player(2, 11, 7),
  player(3, 11, 40),
  player(4, 11, 99, { is_playing: false }),
  player(5, 22, 12),
];
/**
 * Player 2 is in the first and third squad, which the full squad tab shows as "S1, S3".
 */
const squads: Squad[] = [
  { team_name: 'Squad 1', squad: [{ id: 2 }] },
  { team_name: 'Squad 2', squad: [{ id: 1 }] },
  { team_name: 'Squad 3', squad: [{ id: 2 }] },
];

interface Opening {
  match?: MatchData;
  score?: MatchDetails;
  isLoaded?: boolean;
}

/**
 * The given match overrides the defaults, but matchDetails is set last and so comes from score
 * alone. With isLoaded false, the store has no players or squads for the match.
 */
const open = async ({ match, score, isLoaded = true }: Opening) => {
  const record: MatchData = {
    sportId: 1,
    matchStatus: 'ongoing',
    match_type: 'ODI',
    team1Id: 11,
    team2Id: 22,
    t1name: 'KNC',
    t2name: 'SNS',
    ...match,
    matchDetails: score,
  };
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: record.sportId, activeTab: 'fullscore' },
    user: { id: 1 },
    store: {
      leaguesReducer: {
        matchId: 7,
        matchData: { 7: { ...record, match_status: record.matchStatus } },
        squadsByMatchId: isLoaded ? { 7: { players, squads } } : {},
      },
    },
    actions: {
      matchPlayerStats: loadStatistics,
      footballMatchPlayerStats: loadStatistics,
      kabaddiMatchPlayerStats: loadStatistics,
    },
  });
  // Gives timers and promises started by the opening a second of fake time, inside act so that the
  // resulting renders are applied.
  await act(() => jest.advanceTimersByTimeAsync(1000));
};
/**
 * Dispatches straight to the store, so mounted components react as they would to a live update.
 * The void makes the callback return undefined, which keeps act synchronous.
 */
const updateScore = (score: MatchDetails) =>
  act(() => void store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score }));
const openTab = async (name: string | RegExp) => {
  fireEvent.press(screen.getByRole('tab', { name }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
};

const batsman = (name: string, runs: number): BattingRow => ({ name, runs, out_str: 'not out' });
/**
 * The bowler is named after the team of the record he is stored in, which lets a test tell whose
 * bowling list is on the screen.
 */
const innings = (team_name: string, changes?: Innings): Innings => ({
  team_name,
  score: 99,
  wkts: 4,
  overs: 13.5,
  batting_stats: [batsman('D Sarvadey', 22), batsman('I Kulshresth', 11)],
  bowling_stats: [{ name: `Bowler of ${team_name}` }],
  ...changes,
});

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a new score re-renders only changed rows, and adds a tab for a new innings', async () => {
  // An innings without batting rows counts as not started and gets no tab.
  const notStarted = innings('SNS', { batting_stats: [] });
  await open({ score: { innings1: innings('KNC'), innings2: notStarted, toss: 'KNC bat' } });
  expect(loadStatistics).toHaveBeenCalledWith('one-day', 7);
  screen.getByText('KNC Batting');
  // The tab of KNC pairs its batting with the bowlers from the record of SNS, the side that was
  // bowling. After the switch below it is the other way round.
  screen.getByText('Bowler of SNS');
  expect(screen.queryByRole('tab', { name: /SNS/ })).toBeNull();

  // Spying starts after the first render, so only rows drawn by the update are counted.
  const renderedRows = jest.spyOn(table, 'Tr');
  const batting_stats = [batsman('D Sarvadey', 22), batsman('I Kulshresth', 17)];
  const next = { innings1: innings('KNC', { batting_stats }), toss: 'KNC bat' };
  updateScore({ ...next, innings2: notStarted });
  screen.getByText('17');
  // Only Kulshresth went from 11 to 17. The other row is a new object with equal values, so it
  // must be compared by content and not by identity to stay undrawn.
  expect(renderedRows).toHaveBeenCalledTimes(1);
  renderedRows.mockRestore();

  updateScore({ ...next, innings2: innings('SNS') });
  // The new tab must not take over: the innings being read stays open until the user switches.
  screen.getByText('KNC Batting');
  await openTab(/SNS/);
  screen.getByText('Bowler of KNC');
  expect(events).toHaveBeenLastCalledWith('ckt_scorecard', 1);
});

test('the full squad shows the points of both teams and the squads of the user', async () => {
  await open({ score: { innings1: innings('KNC'), venue: 'Ratnapur' } });
  await openTab('Full Squad');
  // Reads the short names in the order in which they are drawn, so sorting can be checked.
  const names = () => screen.getAllByText(/^P \d$/).map(({ props }) => props.children);
  expect(names()).toEqual(['P 2', 'P 1', 'P 3']);
  screen.getByText('S1, S3');

  fireEvent.press(screen.getByLabelText('Sort by Points'));
  // Sorting turns the points 7, 40, 40 into 40, 40, 7, and the tied players swap places as well.
  expect(names()).toEqual(['P 3', 'P 1', 'P 2']);
  fireEvent.press(screen.getByRole('switch'));
  expect(names()).toEqual(['P 5']);
  expect(events).toHaveBeenCalledWith('ckt_team_switch', 1);
  fireEvent.press(screen.getByText('P 5'));
  // The route must carry is_playing, since the breakdown screen shows a table of points only when
  // it is true.
  expect(currentRoute()).toMatchObject({
    name: 'CricketPlayerBreakDown',
    params: { is_playing: true },
  });
});

// Covers a missing score with and without loaded squads. A cancelled match has its own text in
// both cricket and football.
test.each<[string, Opening]>([
  ['Scores will update shortly.', {}],
  ['Match got cancelled 😞', { match: { matchStatus: 'cancelled' } }],
  ['Match got cancelled 😞', { match: { sportId: 2, matchStatus: 'cancelled' } }],
  ['Scores will update shortly.', { match: { sportId: 2 }, isLoaded: false }],
  ['Scores will update shortly.', { match: { sportId: 3 } }],
])('a match without a score shows "%s"', async (text, opening) => {
  await open(opening);
  screen.getByText(text);
});

test('a football match shows its timeline, stats and summary', async () => {
  const score: MatchDetails = {
    venue: 'The Breakwater',
    coaches: { 22: { name: 'Hamza Zamorel' } },
    weather_report: { type: 'Calm', temperature: { temp: 17 }, wind: { speed: 0 } },
    stats: { 11: [{ possessiontime: 55, corners: 3 }], 22: [{ possessiontime: 45, corners: 3 }] },
  };
  await open({ match: { sportId: 2 }, score });
  // Stats alone don't fill the timeline: without events it still shows the waiting text.
  screen.getByText('Scores will update shortly.');
  updateScore({ ...score, events: [{ type: 'corner', minute: 5 }] });
  screen.getByText("5' -  Corner");
  updateScore({ ...score, events: [{ type: 'penalty', minute: 6 }] });
  // The newer event is in the store already, but the timeline keeps the old one until the user
  // pulls to refresh.
  screen.getByText("5' -  Corner");

  const pull = screen.UNSAFE_getAllByType(RefreshControl)[0]!;
  await act(async () => pull.props.onRefresh());
  screen.getByText("6' - Penalty");

  await openTab('Stats');
  screen.getByText('55%');
  screen.getByText('45 %');
  await openTab('Summary');
  screen.getByText('The Breakwater');
  screen.getByText(/Hamza Zamorel/);
  // The weather card appears although the wind speed is 0, because the temperature of 17 is
  // enough.
  screen.getByText('Weather');
  await openTab('Timeline');
  screen.getByText("6' - Penalty");
  expect(events).toHaveBeenLastCalledWith('fb_timline', 1);

  // Leaving the tab and coming back also brings in the newer event, without a pull.
  await openTab('My Leagues');
  updateScore({ ...score, events: [{ type: 'corner', minute: 7 }] });
  await openTab('Full Score');
  screen.getByText("7' -  Corner");
});
