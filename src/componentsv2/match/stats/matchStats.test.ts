/*
 * Checks how raw match details become comparison rows, above all that each figure lands on the
 * side of the right team. The records mix numbers, numeric strings, null and absent fields, which
 * must come out as plain numbers.
 */
import type { FootballTeamStats, KabaddiTeamScores } from '../../../core/records/score';
import { getFootballStats, getKabaddiStats } from './matchStats';

// Some feeds send numbers as strings.
const fouls: FootballTeamStats = JSON.parse('{"fouls": "10", "offsides": null}');

test('football stats show missing figures as 0', () => {
  const rows = getFootballStats({
    team1Id: 11,
    team2Id: 22,
    matchDetails: {
      stats: { 22: [{ fouls: 13, shots: { total: 5, ongoal: 4 } }], 11: [fouls] },
    },
  });
  expect(rows).toHaveLength(8);
  // Team 11 is `team1Id`, so its "10" comes first although the feed lists team 22 before it.
  expect(rows).toContainEqual({ type: 'Fouls', team1data: 10, team2data: 13 });
  expect(rows).toContainEqual({ type: 'Shots on Target', team1data: 0, team2data: 4 });
  expect(rows).toContainEqual({ type: 'Off Sides', team1data: 0, team2data: 0 });
  expect(getFootballStats({})).toHaveLength(8);
});

const home: KabaddiTeamScores = { totalpoint: 36, raidtotal: 20, superraid: 0 };
/**
 * Parsed from JSON because the declared type would not accept such values in a literal.
 */
const away: KabaddiTeamScores = JSON.parse('{"totalpoint": "53", "raidtotal": null}');

test.each([
  ['Vanguards', 'Sharks', 36, 53],
  ['Sharks', 'Vanguards', 53, 36],
  ['Vultures', 'Sharks', undefined, undefined],
])(
  'kabaddi stats are right if the feed lists %s and %s',
  (team1_name, team2_name, team1data, team2data) => {
    // The scores stay in place while the names swap. With Sharks listed first, 36 belongs to them,
    // and Vanguards get 53 on the left.
    const matchDetails = { team1_name, team2_name, team1_scores: home, team2_scores: away };
    const rows = getKabaddiStats({ t1_name: 'Vanguards', matchDetails });
    expect(rows[0]?.team1data).toBe(team1data);
    expect(rows[0]?.team2data).toBe(team2data);
    // `superraid` is 0 on one side and absent on the other, so no row is expected. `raidtotal`
    // keeps its row, as one side has 20.
    expect(rows.map(({ type }) => type)).toEqual(team1data ? ['Total Point', 'Raid Total'] : []);
  },
);

test('kabaddi stats match teams by id if the names are missing', () => {
  const scores = { team1_scores: home, team2_scores: away };
  const [total] = getKabaddiStats({
    team1Id: 7,
    matchDetails: { team1_id: 8, team2_id: 7, team1_name: 'Sharks', ...scores },
  });
  // Id 7 is the feed's second team, so its 53 moves to the left.
  expect(total).toMatchObject({ team1data: 53, team2data: 36 });
});
