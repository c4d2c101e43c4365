import { squadPlan } from '../../../../sandbox/matches/squadRules';
import { canPickPlayer, cricketPlayerSelectionCheck, getPickObstacle } from './canPickPlayer';
import { noPicks, type Picks, type SelectedPlayer } from './picks';
import { getSportRules, type SportRules } from './sportRules';

/** `counts` are the players of each role, in the order of the tabs. Each has a different team. */
function createSelection(rules: SportRules, ...counts: number[]) {
  const lists = rules.roles.map(({ list, role }, index) => [
    list,
    Array.from({ length: counts[index] ?? 0 }, (): SelectedPlayer => ({ role })),
  ]);
  const picks: Picks = { ...noPicks, ...Object.fromEntries(lists) };
  return { picks, creditsLeft: 50, teams: {} };
}

const cricket = getSportRules(1);
const newCriteria = getSportRules(1, { newCriteria: true });
const impact = getSportRules(1, { isImpact: true });
const newImpact = getSportRules(1, { isImpact: true, newCriteria: true });
const football = getSportRules(2);
const kabaddi = getSportRules(3);

test.each([
  ['cricket', cricket, [7, 5, 4, 7]],
  ['cricket with the new criteria', newCriteria, [9, 9, 8, 9]],
  ['impact', impact, [8, 6, 5, 8]],
  ['impact with the new criteria', newImpact, [10, 10, 9, 10]],
  ['football', football, [5, 1, 5, 3]],
  ['kabaddi', kabaddi, [4, 2, 3]],
])('%s limits the players of each role', (_, rules, expected) => {
  const most = rules.roles.map(({ role }, index) => {
    let count = 0;
    const counts = () => rules.roles.map((_role, at) => (at === index ? count : 0));
    while (canPickPlayer({ role }, createSelection(rules, ...counts()), rules)) count++;
    return count;
  });
  expect(most).toEqual(expected);
  expect(rules.roles.map(({ maximum }) => maximum)).toEqual(expected);
});

test.each([newCriteria, newImpact, football, kabaddi])(
  '$sport squads of $size players follow the rules of the server',
  ({ sport, isImpact, size, maxPerTeam, budget, roles }) => {
    const plan = squadPlan(sport, !!isImpact);
    expect([size, maxPerTeam, budget]).toEqual([plan.squadSize, plan.teamCap, plan.budget]);
    const limits = roles.map(({ role, minimum, maximum }) => [role, minimum, maximum]);
    const expected = plan.roles.map(({ role, least, most }) => [role, least, most]);
    expect(new Set(limits)).toEqual(new Set(expected));
  },
);

test.each([
  ['cricket without a keeper', cricket, [4, 0, 3, 3], ['Wicket-Keeper']],
  ['a full cricket squad', cricket, [4, 1, 2, 4], []],
  ['football 4-4-1', football, [4, 1, 4, 1], ['Defender', 'Mid-Fielder', 'Forward']],
  ['kabaddi without a raider', kabaddi, [4, 2, 0], ['Raider']],
  [
    'a squad without keeper after the criteria have changed',
    cricket,
    [2, 0, 0, 8],
    ['Wicket-Keeper'],
  ],
])('finds the roles that fit into %s', (_, rules, counts, expected) => {
  const selection = createSelection(rules, ...counts);
  const fitting = rules.roles.filter(({ role }) => canPickPlayer({ role }, selection, rules));
  expect(fitting.map(({ role }) => role)).toEqual(expected);
});

test.each([
  ['credits', { event_player_credit: 9 }, undefined],
  ['credits', { event_player_credit: 9.5 }, 'credits'],
  ['a team below its cap', { team_short_name: 'AAA', team_logo: 'a' }, undefined],
  ['a team at its cap', { team_short_name: 'BBB', team_logo: 'b' }, 'team'],
  ['another team with the same name', { team_short_name: 'BBB', team_logo: 'c' }, undefined],
  ['another sport', { role: 'Raider' }, 'role'],
])('finds the obstacle for %s: %o', (_, player, expected) => {
  const selection = { picks: noPicks, creditsLeft: 9, teams: { 'AAA,a': 6, 'BBB,b': 7 } };
  expect(getPickObstacle({ role: 'Batsman', ...player }, selection, cricket)).toBe(expected);
});

test.each([
  ['no players', 0, 11, ['Batsman', 'Wicket-Keeper', 'All-Rounder', 'Bowler']],
  ['seven batsmen', 7, 11, ['Wicket-Keeper', 'Bowler']],
  ['seven batsmen of twelve', 7, 12, ['Batsman', 'Wicket-Keeper', 'All-Rounder', 'Bowler']],
  ['eleven batsmen', 11, 11, []],
])('finds the cricket roles that fit beside %s', (_, count, total, expected) => {
  const players = Array.from({ length: count }, () => ({ role: 'Batsman' }));
  const roles = ['Batsman', 'Wicket-Keeper', 'All-Rounder', 'Bowler', 'Raider'];
  const fitting = roles.filter((role) => cricketPlayerSelectionCheck(players, role, false, total));
  expect(fitting).toEqual(expected);
});
