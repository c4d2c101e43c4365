/*
 * Tests the football and kabaddi timeline builders as plain functions, without rendering. Two
 * helpers wrap a list of events in a shared base match, so a test states just the events and the
 * status that matter to it. Tables of single events check titles and texts; separate tests then
 * cover order, teams, minutes and the closing entry.
 */
import type { MatchData } from '../../../core/records/match';
import type { MatchDetails, MatchEvent } from '../../../core/records/score';
import { getFootballTimeline } from './getFootballTimeline';
import { getKabaddiTimeline } from './getKabaddiTimeline';

const match: MatchData = {
  matchStatus: 'ongoing',
  team1Id: 11,
  team2Id: 22,
  t1_name: 'Vindhya Vanguards',
  t2_name: 'Sahyadri Sharks',
  t1_short_name: 'VDV',
  t2_short_name: 'SHS',
  t1_image: 'one.png',
  t2_image: 'two.png',
};
/**
 * `more` is spread last so that a test can replace any base field, such as `matchStatus`.
 */
const football = (events: MatchEvent[], more?: MatchData) =>
  getFootballTimeline({
    ...match,
    matchDetails: { events, team1_goals: 2, team2_goals: 0 },
    ...more,
  });
const live = { status: 1, status_str: 'live' };
const over = { status: 2, status_str: 'completed', result: { text: 'Vanguards won' } };
/**
 * The IDs 1 and 2 differ from the base match's 11 and 22 because the kabaddi builder compares
 * events with the IDs in the match details.
 */
const kabaddi = (events: MatchEvent[], info: MatchDetails['match_info_match_info'] = live) =>
  getKabaddiTimeline({
    ...match,
    matchDetails: { events, match_info_match_info: info, team1_id: 1, team2_id: 2 },
  });

const goal = { type: 'goal', minute: 74, player_name: 'Y Zamorel' };

test.each<[MatchEvent, string, string]>([
  [{ type: 'corner', minute: 59 }, "59' -  Corner", ' of the match'],
  [
    { ...goal, comment: 'What a shot! ' },
    "74' - GOAL",
    'What a shot! GOAL!! Y Zamorel scored the goal     ',
  ],
  [
    { ...goal, related_player_name: 'D Rosen', result: '2 - 1' },
    "74' - GOAL",
    'GOAL!! Y Zamorel scored the goal  assisted by  D Rosen and the result is 2 - 1  ',
  ],
  [
    { type: 'substitution', minute: '90+1', player_name: 'N Moor', related_player_name: 'E Dun' },
    "90+1' - Substitution",
    'Subs N Moor has been substituted by E Dun',
  ],
  [{ type: 'yellowcard', minute: 3 }, "3' - Yellow Card", 'BAD!! Its an yellow card for '],
])('a football timeline shows the event %j', (event, title, text) => {
  // Matching against an array also checks its length, so the event must yield exactly one entry.
  expect(football([event])).toMatchObject([{ title, text }]);
});

test('a football timeline lists the latest event first, with teams and their logos', () => {
  // The string '22' must match the numeric ID 22, and 'shot' has no style, so two entries remain.
  const events = [
    { type: 'corner', minute: 1, team_name: '22' },
    { type: 'shot', minute: 2, team_name: 11 },
    { type: 'penalty', minute: 3, team_name: 11 },
  ];
  expect(football(events).map(({ title, team, teamLogo }) => [title, team, teamLogo])).toEqual([
    ["3' - Penalty", 'VDV', 'one.png'],
    ["1' -  Corner", 'SHS', 'two.png'],
  ]);
  const [end] = football(events, { matchStatus: 'completed' });
  expect(end).toMatchObject({
    title: 'End of the Match',
    text: 'Its the end of the match and the result is 2 - 0',
  });
  // A cancelled match gets no closing entry: the two are the corner and the penalty.
  expect(football(events, { matchStatus: 'cancelled' })).toHaveLength(2);
});

/**
 * With the live clock, '07:30' in the first half is minute 20 - 7 = 13. The second-half row below
 * expects 33.
 */
const raid = { raid_event: 'successful', raider_name: 'S Pal', game_state: 1, event_time: '07:30' };

test.each<[MatchEvent, string, string]>([
  [
    { ...raid, point_home: 2, point_away: 0 },
    "13' - Successful Raid",
    '20 Points - S Pal made a successful Raid ',
  ],
  [
    { ...raid, raid_event: 'unsuccessful', game_state: 2 },
    "33' - Unsuccessful Raid",
    'S Pal made an unsuccessful raid',
  ],
  [
    { ...raid, raid_event: 'unsuccessful', defender_name: 'O Kott' },
    "13' - Unsuccessful Raid",
    'S Pal has been tackled by O Kott',
  ],
  [
    { event_type: 'card', card: 'green', player_name: 'L Hal' },
    "0' - Green Card",
    'L Hal got Green Card',
  ],
  [{ event_type: 'card', card: 'blue', comment: 'A blue one' }, "0' - ", 'A blue one'],
  [
    { ...raid, raid_event: 'empty', event_type: 'card', card: 'red' },
    "13' - Red Card",
    'S Pal made an empty raid',
  ],
])('a kabaddi timeline shows the event %j', (event, title, text) => {
  expect(kabaddi([event])).toMatchObject([{ title, text }]);
});

// Uses the same events for both states, so the differences come from the match info alone.
test('a kabaddi timeline calculates minutes during and after the match', () => {
  // The three raids identify their team by ID, by the raiders' name and not at all. The 'timeout'
  // is expected to be filtered out.
  const events: MatchEvent[] = [
    { ...raid, event_time: '19:30', team_id: 1 },
    { ...raid, event_time: '07:30', raiding_team_name: 'Sahyadri Sharks' },
    { ...raid, event_time: '05:00', game_state: 2 },
    { raid_event: 'timeout' },
  ];
  // Keeps the part of the title before the apostrophe, which is the minute. The closing title has
  // no apostrophe and stays whole.
  const shown = (info: MatchDetails['match_info_match_info']) =>
    kabaddi(events, info).map(({ title, team }) => [title.split("'")[0], team]);
  // Reversed order on a countdown: 20 + (20 - 5) = 35, then 20 - 7 = 13 and 20 - 19 = 1.
  expect(shown(live)).toEqual([
    ['35', undefined],
    ['13', 'SHS'],
    ['1', 'VDV'],
  ]);
  // The times are now used as they are: 20 + 5 = 25, then 19 and 7. The first half keeps its given
  // order.
  expect(shown(over)).toEqual([
    ['End of the Match', undefined],
    ['25', undefined],
    ['19', 'VDV'],
    ['7', 'SHS'],
  ]);
  // The closing entry does not depend on there being events, and a match without details gives an
  // empty list.
  expect(kabaddi([], over)).toMatchObject([{ text: 'Vanguards won' }]);
  expect(getKabaddiTimeline({})).toEqual([]);
});
