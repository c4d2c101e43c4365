import type { MatchData } from '../../../../core/records/match';
import type { Innings, MatchDetails } from '../../../../core/records/score';
import {
  formatAddedTime,
  formatInnings,
  formatRunRate,
  getInningsByTeam,
  getKabaddiMinute,
} from './liveScore';

const innings = (team_name: string, more: Innings = {}): Innings => ({ team_name, ...more });
const match = (matchDetails: MatchDetails): MatchData => ({
  t1name: 'IND',
  t2name: 'AUS',
  matchDetails,
});

test.each<[string, MatchDetails, (string | undefined)[]]>([
  [
    'only the first team has batted',
    { innings1: innings('IND') },
    ['innings1', undefined, undefined, undefined],
  ],
  [
    'only the second team has batted',
    { innings1: innings('AUS') },
    [undefined, 'innings1', undefined, undefined],
  ],
  [
    'the second team has batted first',
    { innings1: innings('AUS'), innings2: innings('IND') },
    ['innings2', 'innings1', undefined, undefined],
  ],
  [
    'the second team follows on',
    {
      innings1: innings('IND'),
      innings2: innings('AUS'),
      innings3: innings('AUS'),
      innings4: innings('IND'),
    },
    ['innings1', 'innings2', 'innings4', 'innings3'],
  ],
])('the innings belong to the right teams when %s', (_, details, expected) => {
  const { team1, team2 } = getInningsByTeam(match(details));
  const found = [team1.first, team2.first, team1.second, team2.second];
  const names = Object.entries(details);
  expect(found.map((one) => names.find(([, value]) => value === one)?.[0])).toEqual(expected);
});

test('test matches show both innings, other matches show the overs', () => {
  const team = { first: { score: 210, wkts: 10, overs: 60.3 }, second: { score: 8, wkts: 0 } };
  expect(formatInnings(team, true)).toEqual({ score: '210/10 &  8/0' });
  expect(formatInnings(team, false)).toEqual({ score: '210/10', overs: '( 60.3 )' });
  expect(formatInnings({ first: {} }, false)).toEqual({ score: '0/0', overs: '( 0 )' });
  expect(formatInnings({}, false)).toBeUndefined();
});

test.each<[Innings | undefined, string]>([
  [undefined, 'CRR: 7.5'],
  [{ score: 0, runrate: 0, batting_stats: [] }, 'CRR: 7.5'],
  [{ score: 0, runrate: 0, req_run_rate: 8, batting_stats: [{}] }, 'CRR: 0 | RRR: 8'],
  [{ score: 40, runrate: '6.00', req_run_rate: '0.00' }, 'CRR: 6.00'],
])('with the second innings %j, the run rate is "%s"', (innings2, expected) => {
  expect(formatRunRate({ innings1: { score: 150, runrate: 7.5 }, innings2 })).toBe(expected);
});

const isOver = { status: 2 };
test.each<[MatchDetails, number]>([
  [{ match_info_match_info: {}, events: [{ game_state: 2, event_time: '07:30' }] }, 33],
  [{ match_info_match_info: {}, events: [{ game_state: 1, event_time: '07:30' }] }, 13],
  [{ match_info_match_info: {}, events: [{ game_state: 1, event_time: '--' }] }, 20],
  [{ match_info_match_info: isOver, events: [{ game_state: 2 }, {}] }, 40],
  [{ match_info_match_info: isOver, events: [{ game_state: 1 }] }, 0],
  [{ match_info_match_info: {}, events: [] }, 40],
  [{}, 40],
])('the kabaddi minute of %j is %d', (details, expected) => {
  expect(getKabaddiMinute(details)).toBe(expected);
});

test('added time is shown only during the match', () => {
  const football = match({ added_time: '7' });
  expect(formatAddedTime({ ...football, matchStatus: 'ongoing' })).toBe('+7');
  expect(formatAddedTime({ ...football, matchStatus: 'completed' })).toBeUndefined();
  expect(formatAddedTime({ ...match({ added_time: 0 }), matchStatus: 'ongoing' })).toBeUndefined();
});
