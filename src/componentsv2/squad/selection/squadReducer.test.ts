import type { Player } from '../../../core/records/squad';
import { getAllPicks, noPicks, type Picks } from '../rules/picks';
import { getPickSquadParams } from '../rules/pickSquadParams';
import { getSportRules, type SportRules } from '../rules/sportRules';
import { countTeamPicks } from '../rules/teams';
import {
  type Hint,
  canLeaveOnBack,
  createSquadState,
  squadReducer,
  type SquadAction,
  type SquadState,
} from './squadReducer';

type Role = Extract<SquadAction, { type: 'setRole' }>['role'];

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
const choose = (role: Role, player?: Player): SquadAction => ({ type: 'setRole', role, player });
const after = (state: SquadState, ...actions: SquadAction[]) => actions.reduce(squadReducer, state);
const ids = ({ picks }: SquadState) => getAllPicks(picks).map(({ id }) => id);

const cricket = getSportRules(1, { newCriteria: true });
const impact = getSportRules(1, { newCriteria: true, isImpact: true });
const football = getSportRules(2);
const kabaddi = getSportRules(3);

/** One tap for each role. The players are from both teams in turn. */
const taps = (...roles: string[]) =>
  roles.map((role, index) => tap(player(index + 1, role, index % 2 ? other : {})));
const many = (count: number, role = 'Batsman') => Array.from({ length: count }, () => role);

test.each<[string, SportRules, string[], number]>([
  ['cricket', cricket, [...many(12), 'Bowler', 'Wicket-Keeper', 'Raider'], 11],
  ['impact', impact, [...many(12), 'Bowler', 'Wicket-Keeper', 'Bowler'], 12],
  [
    'football',
    football,
    [
      ...many(2, 'Goal-Keeper'),
      ...many(4, 'Defender'),
      ...many(3, 'Mid-Fielder'),
      ...many(4, 'Forward'),
    ],
    11,
  ],
  [
    'kabaddi',
    kabaddi,
    [...many(4, 'Raider'), ...many(2, 'Defender'), 'All-Rounder', 'Defender'],
    7,
  ],
])('a full squad of %s accepts no more players', (_, rules, roles, size) => {
  const squad = after(createSquadState({}, rules), ...taps(...roles));
  expect(ids(squad)).toHaveLength(size);
  expect(squad.creditsLeft).toBe(rules.budget - size * 8);
  expect(Object.values(squad.teams).reduce((sum, count) => sum + count)).toBe(size);
  const more = after(squad, ...taps(...roles, ...many(3)).slice(roles.length));
  expect({ ...more, hints: squad.hints }).toEqual(squad);
});

test("a second tap removes the player and the player's role, and returns the credits", () => {
  const empty = createSquadState({}, impact);
  const [one, two] = [player(1, 'Batsman'), player(2, 'Bowler', other)];
  const chosen = after(
    empty,
    tap(one),
    tap(two),
    choose('captain', one),
    choose('viceCaptain', two),
  );
  const left = after(chosen, tap({ ...one, id: '1', event_player_credit: 9 }));

  expect(ids(left)).toEqual([2]);
  expect(left).toMatchObject({ captain: undefined, viceCaptain: 2 });
  expect(left.creditsLeft).toBe(102);
  expect(countTeamPicks(left.teams, one)).toBe(0);
  expect(after(left, tap(one)).captain).toBeUndefined();
});

test('a player whose role was corrected after the pick is removed with one tap', () => {
  const corrected = tap(player(1, 'All-Rounder'));
  const squad = after(createSquadState({}, cricket), tap(player(1, 'Batsman')), corrected);
  expect(ids(squad)).toEqual([]);
  expect(squad.creditsLeft).toBe(100);
  expect(ids(after(squad, corrected))).toEqual([1]);
});

test('credits can be spent to the last tenth and are returned in full', () => {
  const prices = [9.8, 9, 10.7, 9.1, 8.8, 8.6, 9.7, 8.4, 9.4, 7.7, 8.8];
  const roles = [...many(8), 'Bowler', 'Wicket-Keeper', 'Bowler'];
  const eleven = prices.map((event_player_credit, index) =>
    player(index + 1, roles[index]!, { event_player_credit, ...(index % 2 && other) }),
  );
  const full = after(createSquadState({}, cricket), ...eleven.map(tap));
  expect([ids(full).length, full.creditsLeft]).toEqual([11, 0]);
  expect(after(full, ...eleven.map(tap)).creditsLeft).toBe(100);

  const reopening = { matchId: 7, sportId: 1, isEdit: true };
  const reopened = createSquadState(getPickSquadParams({ squad: eleven }, reopening), cricket);
  expect(reopened.creditsLeft).toBeCloseTo(0);
});

test.each<[string, Role, number | undefined, [unknown, unknown, unknown]]>([
  ['the vice-captain becomes captain', 'captain', 2, [2, undefined, 3]],
  ['the captain is tapped again', 'captain', 1, [1, 2, 3]],
  ['the captain becomes vice-captain', 'viceCaptain', 1, [undefined, 1, 3]],
  ['the supersub becomes captain', 'captain', 3, [3, 2, undefined]],
  ['the captain becomes supersub', 'superSub', 1, [undefined, 2, 1]],
  ['the supersub is dropped', 'superSub', undefined, [1, 2, undefined]],
])('a player has only one role: %s', (_, role, id, expected) => {
  const squad = createSquadState({ captain: 1, viceCaptain: 2, superSub: { id: 3 } }, impact);
  const next = after(squad, choose(role, id === undefined ? undefined : { id }));
  expect([next.captain, next.viceCaptain, next.selectedSuperSub?.id]).toEqual(expected);
});

test.each([
  ['sixth player of a team', 6, {}, ['team']],
  ['seventh player of a team', 7, {}, []],
  ['few credits left', 1, { event_player_credit: 89 }, ['credits']],
])('a tap shows the right hints: %s', (_, count, more, expected) => {
  const before = after(
    createSquadState({}, cricket),
    ...Array.from({ length: count - 1 }, (_one, index) => tap(player(index, 'Batsman'))),
  );
  const last = after({ ...before, hints: [] }, tap(player(count, 'Batsman', more)));
  expect(last.hints).toEqual(expected);
  expect(after(last, { type: 'endHints', hints: last.hints }).hints).toEqual([]);
});

const some = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));

test.each<[string, Player, Partial<Picks>, Hint[]]>([
  ['too few credits', { event_player_credit: 101 }, {}, ['credits']],
  ['too many players of the team', { team_short_name: 'AAA' }, {}, ['team']],
  ['a full role', {}, { selectedDefenders: some(5) }, ['selectedDefenders']],
  [
    'other roles need the remaining slots',
    {},
    { selectedDefenders: some(4), selectedMidFielders: some(4), selectedForwards: some(2) },
    ['selectedGoalKeepers'],
  ],
  ['a full squad', {}, { selectedDefenders: some(5), selectedMidFielders: some(6) }, ['size']],
])('a tap on a player who cannot be picked shows the reason: %s', (_, more, picks, expected) => {
  const squad = createSquadState({ ...picks, teams: { 'AAA,undefined': 7 } }, football);
  const next = after(squad, tap({ id: 99, role: 'Defender', ...more }));
  expect(next).toEqual({ ...squad, hints: expected });
});

test('only cricket shows a hint as soon as a role is full', () => {
  const [defender, batsman] = [player(99, 'Defender'), player(99, 'Batsman')];
  const fifth = after(createSquadState({ selectedDefenders: some(4) }, football), tap(defender));
  const ninth = after(createSquadState({ selectedBatsmen: some(8) }, cricket), tap(batsman));
  expect([fifth.hints, ninth.hints]).toEqual([[], ['selectedBatsmen']]);
});

test('no player leaves a squad whose captain is being chosen', () => {
  const [first, ...others] = taps(...many(3, 'Raider'), ...many(3, 'Defender'), 'All-Rounder');
  const squad = after(createSquadState({}, kabaddi), first!, ...others);
  const choosing = after(squad, { type: 'chooseCaptain' });
  expect(choosing.captainState).toBe(true);
  expect(after(choosing, first!)).toEqual(choosing);
  expect(after(squad, first!, { type: 'chooseCaptain' }).captainState).toBe(false);
});

describe('the back button', () => {
  const picked = after(createSquadState({}, cricket), tap(player(1, 'Batsman')));
  const back: SquadAction = { type: 'back' };

  test('of a new squad closes one step at a time and confirms the loss of picks', () => {
    expect(canLeaveOnBack(createSquadState({}, cricket))).toBe(true);
    expect(canLeaveOnBack(picked)).toBe(false);

    expect(after({ ...picked, captainState: true }, back)).toEqual(picked);
    expect(after(picked, { type: 'setPreview', isPreview: true }, back)).toEqual(picked);
    expect(after(picked, back).alert).toBe('unsaved');
    expect(after(picked, back, back).alert).toBeUndefined();
    expect(after(picked, { type: 'confirmReset' }, back).alert).toBeUndefined();
  });

  test.each([{}, { isEdit: true }])(
    'leaves without confirmation once the squad is saved (%o)',
    (params) => {
      const saved = after(createSquadState(params, cricket), tap(player(1, 'Batsman')), {
        type: 'saved',
      });
      expect(canLeaveOnBack(saved)).toBe(true);
      expect(after(saved, tap(player(2, 'Batsman')), back).alert).toBe('unsaved');
    },
  );

  test('of an edit asks for confirmation only if the players have changed', () => {
    const [one, two] = [player(1, 'Raider'), player(2, 'Raider')];
    const edit = createSquadState(
      { isEdit: true, selectedKBRaider: [one, two], captain: 1 },
      kabaddi,
    );
    expect(canLeaveOnBack(edit)).toBe(true);
    expect(canLeaveOnBack(after(edit, choose('captain', two)))).toBe(true);
    expect(canLeaveOnBack(after(edit, tap(one), tap(one)))).toBe(true);
    const confirming = after(edit, { type: 'confirmReset' });
    expect(canLeaveOnBack(confirming)).toBe(false);
    expect(after(confirming, back)).toEqual(edit);

    const changed = after(edit, tap(one), tap(player(3, 'Raider')));
    expect(after(changed, back).alert).toBe('unsaved');
    expect(after(changed, { type: 'confirmReset' }, back).alert).toBe('unsaved');
    expect(after({ ...changed, captainState: true }, back)).toEqual(changed);
  });
});

test.each([
  ['a new squad', {}, 110],
  ['a copy', { creditsLeft: 4.5 }, 4.5],
  ['a copy without credits', { creditsLeft: 0 }, 0],
  ['a saved squad that costs too much', { creditsLeft: -1 }, 110],
])('the remaining credits of %s are correct', (_, params, expected) => {
  const squad = createSquadState(params, impact);
  expect(squad.creditsLeft).toBe(expected);
  expect(after(squad, { type: 'clear' })).toMatchObject({ creditsLeft: 110, picks: noPicks });
});

test('an impact match that is loaded late adds its credits', () => {
  const squad = after(createSquadState({}, cricket), tap(player(1, 'Batsman')));
  expect(after(squad, { type: 'setRules', rules: impact }).creditsLeft).toBe(102);

  // The credits of a saved squad include those of the impact match already.
  const saved = { squad: [player(1, 'Batsman')], super_sub_player: player(2, 'Bowler') };
  const params = getPickSquadParams(saved, { matchId: 7, sportId: 1, isEdit: true });
  const early = createSquadState(params, cricket);
  expect(after(early, { type: 'setRules', rules: impact }).creditsLeft).toBe(94);
});
