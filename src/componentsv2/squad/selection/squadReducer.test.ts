import type { Player } from '../../../core/records/squad';
import { allPicks, noPicks } from '../rules/picks';
import { sportRules, type SportRules } from '../rules/sportRules';
import { picksOf } from '../rules/teams';
import {
  leavesOnBack,
  openSquad,
  squadReducer,
  type SquadAction,
  type SquadState,
} from './squadReducer';

const player = (id: number, role: string, more: Player = {}): Player => ({
  id,
  role,
  team_short_name: 'AAA',
  team_logo: 'a.svg',
  event_player_credit: 8,
  ...more,
});
const other = { team_short_name: 'BBB', team_logo: 'b.svg' };
const tap = (player: Player): SquadAction => ({ type: 'tapPlayer', player });
const after = (state: SquadState, ...actions: SquadAction[]) => actions.reduce(squadReducer, state);
const ids = ({ picks }: SquadState) => allPicks(picks).map(({ id }) => id);

const cricket = sportRules(1, { newCriteria: true });
const impact = sportRules(1, { newCriteria: true, isImpact: true });
const football = sportRules(2);
const kabaddi = sportRules(3);

/** As many taps as there are roles, half of them on each team. */
const taps = (...roles: string[]) =>
  roles.map((role, index) => tap(player(index + 1, role, index % 2 ? other : {})));
const batsmen = (count: number) => Array.from({ length: count }, () => 'Batsman');

test.each<[string, SportRules, string[], number]>([
  ['cricket', cricket, [...batsmen(12), 'Bowler', 'Wicket-Keeper', 'Raider'], 11],
  ['impact', impact, [...batsmen(12), 'Bowler', 'Wicket-Keeper', 'Bowler'], 12],
  [
    'football',
    football,
    [
      ...['Goal-Keeper', 'Goal-Keeper', 'Defender', 'Defender', 'Defender', 'Defender'],
      ...['Mid-Fielder', 'Mid-Fielder', 'Mid-Fielder', 'Forward', 'Forward', 'Forward', 'Forward'],
    ],
    11,
  ],
  [
    'kabaddi',
    kabaddi,
    ['Raider', 'Raider', 'Raider', 'Raider', 'Defender', 'Defender', 'All-Rounder', 'Defender'],
    7,
  ],
])('a full squad of %s takes nobody else', (_, rules, roles, size) => {
  const squad = after(openSquad({}, rules), ...taps(...roles));
  expect(ids(squad)).toHaveLength(size);
  expect(squad.creditsLeft).toBe(rules.budget - size * 8);
  expect(Object.values(squad.teams).reduce((sum, count) => sum + count)).toBe(size);
  expect(after(squad, ...taps(...roles, ...batsmen(3)).slice(roles.length))).toBe(squad);
});

test('a second tap gives everything back, and the roles that the player had', () => {
  const empty = openSquad({}, impact);
  const [one, two] = [player(1, 'Batsman'), player(2, 'Bowler', other)];
  const chosen = after(empty, tap(one), tap(two), {
    type: 'setRole',
    captain: 1,
    viceCaptain: 2,
    superSub: one,
  });
  const left = after(chosen, tap({ ...one, id: '1' }));

  expect(ids(left)).toEqual([2]);
  expect(left).toMatchObject({ captain: undefined, viceCaptain: 2, selectedSuperSub: undefined });
  expect(left.creditsLeft).toBe(102);
  expect(picksOf(left.teams, one)).toBe(0);
  expect(after(left, tap(one)).captain).toBeUndefined();
});

test.each([
  ['the sixth of a team', 6, {}, ['selectedBatsmen', 'team']],
  ['the seventh', 7, {}, ['selectedBatsmen']],
  ['few credits left', 1, { event_player_credit: 89 }, ['selectedBatsmen', 'credits']],
])('what a tap says: %s', (_, count, more, expected) => {
  const { hints, ...squad } = after(
    openSquad({}, cricket),
    ...Array.from({ length: count - 1 }, (_one, index) => tap(player(index, 'Batsman'))),
  );
  const last = after({ ...squad, hints: [] }, tap(player(count, 'Batsman', more)));
  expect(last.hints).toEqual(expected);
  expect(after(last, { type: 'endHints', hints: last.hints }).hints).toEqual([]);
});

describe('the back button', () => {
  const picked = after(openSquad({}, cricket), tap(player(1, 'Batsman')));
  const back: SquadAction = { type: 'back' };

  test('of a new squad', () => {
    expect(leavesOnBack(openSquad({}, cricket))).toBe(true);
    expect(leavesOnBack(picked)).toBe(false);

    const captain = after(picked, { type: 'chooseCaptain' });
    expect(after(captain, back)).toEqual(picked);
    expect(after(picked, { type: 'setPreview', isPreview: true }, back)).toEqual(picked);
    expect(after(picked, back).alert).toBe('unsaved');
    expect(after(picked, back, back).alert).toBeUndefined();
    expect(after(picked, { type: 'askForReset' }, back).alert).toBeUndefined();
  });

  test('of an edit asks only when the players are others', () => {
    const [one, two] = [player(1, 'Raider'), player(2, 'Raider')];
    const edit = openSquad({ isEdit: true, selectedKBRaider: [one, two], captain: 1 }, kabaddi);
    expect(leavesOnBack(edit)).toBe(true);
    expect(leavesOnBack(after(edit, { type: 'setRole', captain: 2 }))).toBe(true);
    expect(leavesOnBack(after(edit, tap(one), tap(one)))).toBe(true);

    const changed = after(edit, tap(one), tap(player(3, 'Raider')));
    expect(after(changed, back).alert).toBe('unsaved');
    expect(after(changed, { type: 'askForReset' }, back).alert).toBe('unsaved');
    expect(after(changed, { type: 'chooseCaptain' }, back)).toEqual(changed);
  });
});

test.each([
  ['a new squad', {}, 110],
  ['a copy', { creditsLeft: 4.5 }, 4.5],
  ['a copy without credits', { creditsLeft: 0 }, 0],
  ['a saved squad that costs too much', { creditsLeft: -1 }, 110],
])('the credits of %s', (_, params, expected) => {
  const squad = openSquad(params, impact);
  expect(squad.creditsLeft).toBe(expected);
  expect(after(squad, { type: 'clear' })).toMatchObject({ creditsLeft: 110, picks: noPicks });
});

test('a match that turns out to have impact players adds their credits', () => {
  const squad = after(openSquad({}, cricket), tap(player(1, 'Batsman')));
  expect(after(squad, { type: 'setRules', rules: impact }).creditsLeft).toBe(102);
});
