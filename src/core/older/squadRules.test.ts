import type { Player } from '../records/squad';
import {
  getCricketPlayersByCriteria,
  getFootballPlayersByCriteria,
  isCricketCriteriaSuccess,
  isCricketPlayerEligleForCriteria,
  isFootballCriteriaSuccess,
  isFootballPlayerEligleForCriteria,
  setFootballTabIndicator,
} from './squadRules';

let lastId = 0;
const players = (count: number, player: Player): Player[] =>
  Array.from({ length: count }, () => ({ ...player, id: ++lastId }));

describe('cricket', () => {
  const pick = (batsmen: number, bowlers: number, allRounders: number, keepers: number) =>
    getCricketPlayersByCriteria([
      ...players(batsmen, { role: 'Batsman', team_short_name: 'AAA' }),
      ...players(bowlers, { role: 'Bowler', team_short_name: 'BBB' }),
      ...players(allRounders, { role: 'All-Rounder', team_short_name: 'AAA' }),
      ...players(keepers, { role: 'Wicket-Keeper', team_short_name: 'BBB' }),
    ]);

  test('players beyond the number for their role are added to the others', () => {
    const groups = pick(4, 3, 1, 2);
    expect(groups.batsman).toHaveLength(3);
    expect(groups.others.map(({ role }) => role)).toEqual([
      'Batsman',
      'All-Rounder',
      'Wicket-Keeper',
    ]);
    expect(groups.teamsGrouped.AAA).toHaveLength(5);
    expect(groups.playerIds).toHaveLength(10);
  });

  test.each([
    ['Batsman', pick(3, 0, 3, 0), true],
    ['Batsman', pick(3, 0, 4, 0), false],
    ['Bowler', pick(0, 2, 4, 0), true],
    ['All-Rounder', pick(0, 0, 4, 0), false],
    ['Wicket-Keeper', pick(0, 0, 4, 0), true],
    ['Wicket-Keeper', pick(0, 0, 4, 1), false],
    ['Raider', pick(0, 0, 0, 0), false],
  ])('checks whether another %s fits in', (role, groups, expected) => {
    expect(isCricketPlayerEligleForCriteria(groups, role)).toBe(expected);
  });

  test.each([
    ['complete', pick(4, 4, 2, 1), 0, true],
    ['too expensive', pick(4, 4, 2, 1), -0.5, false],
    ['without a wicket-keeper', pick(4, 4, 3, 0), 0, false],
    ['one player short', pick(4, 3, 2, 1), 0, false],
  ])('checks a squad that is %s', (_, groups, creditsLeft, expected) => {
    expect(isCricketCriteriaSuccess(groups, creditsLeft)).toBe(expected);
  });
});

describe('football', () => {
  const pick = (defenders: number, midFielders: number, forwards: number, keepers = 1) =>
    getFootballPlayersByCriteria([
      ...players(keepers, { role: 'Goal-Keeper' }),
      ...players(defenders, { role: 'Defender' }),
      ...players(midFielders, { role: 'Mid-Fielder' }),
      ...players(forwards, { role: 'Forward' }),
    ]);

  test('a position is only used while its group has room', () => {
    const byRole = getFootballPlayersByCriteria(players(6, { role: 'Defender' }));
    const byPosition = getFootballPlayersByCriteria(players(6, { position: 'D' }));
    expect(byRole.defender).toHaveLength(6);
    expect(byPosition.defender).toHaveLength(5);
    expect(byPosition.playerIds).toHaveLength(6);
  });

  test('a goal-keeper by role replaces one by position, but not the other way round', () => {
    const [byPosition] = players(1, { position: 'G' });
    const [byRole] = players(1, { role: 'Goal-Keeper' });
    const keeper = (...both: (Player | undefined)[]) =>
      getFootballPlayersByCriteria(both.flatMap((one) => one ?? [])).goalKeeper;
    expect(keeper(byPosition, byRole)).toBe(byRole);
    expect(keeper(byRole, byPosition)).toBe(byRole);
  });

  test.each([
    ['3-3-1', pick(3, 3, 1), ['Defender', 'Forward', 'Mid-Fielder']],
    ['4-4-2', pick(4, 4, 2), []],
    ['5-3-1', pick(5, 3, 1), ['Forward', 'Mid-Fielder']],
    ['no keeper', pick(4, 4, 2, 0), ['Goal-Keeper']],
    ['one list only', { forward: [] }, ['Forward', 'Goal-Keeper']],
  ])('finds the roles that still fit into %s', (_, groups, expected) => {
    const roles = ['Defender', 'Forward', 'Mid-Fielder', 'Goal-Keeper', 'Raider'];
    expect(roles.filter((role) => isFootballPlayerEligleForCriteria(groups, role))).toEqual(
      expected,
    );
  });

  test.each([
    ['4-4-2', pick(4, 4, 2), 3, true],
    ['too expensive', pick(4, 4, 2), -1, false],
    ['2-5-3', pick(2, 5, 3), 3, false],
    ['4-4-2 without a goal-keeper', pick(4, 4, 2, 0), 3, false],
    ['3-3-3', pick(3, 3, 3), 3, false],
  ])('checks a squad that is %s', (_, groups, creditsLeft, expected) => {
    expect(isFootballCriteriaSuccess(groups, creditsLeft)).toBe(expected);
  });

  test('a tab is marked if its role has a valid number of players', () => {
    const keys = ['goalKeeper', 'defender', 'midFielder', 'forward', 'others'];
    const filled = keys.filter((key) => setFootballTabIndicator(pick(6, 3, 0), key));
    expect(filled).toEqual(['goalKeeper', 'midFielder']);
  });
});
