import { findPicksOutsideLineup } from '../picking/findPicksOutsideLineup';
import type { PickSquadParams } from '../rules/pickSquadParams';
import { getSportRules } from '../rules/sportRules';
import { createSquadState } from '../selection/squadReducer';
import { createSquadSaveBody, getKabaddiBench } from './createSquadSaveBody';

const impact = getSportRules(1, { isImpact: true });
const kabaddi = getSportRules(3);

const cricketPicks: Partial<PickSquadParams> = {
  selectedBatsmen: [{ id: 1 }, { id: 2 }],
  selectedBowlers: [{ id: 3 }],
  selectedAllRounders: [{ id: 4 }],
  selectedWicketKeepers: [{ id: 5 }],
  captain: 5,
  viceCaptain: 1,
};

test.each([
  ['the supersub only in a separate field', { superSub: { id: '2' } }, [4, 1, 3, 5], '2'],
  ['all players if there is no supersub', {}, [4, 1, 2, 3, 5], undefined],
])('the request contains %s', (_, params, squad, superSub) => {
  const body = createSquadSaveBody(createSquadState({ ...cricketPicks, ...params }, impact), 7);
  expect(body).toMatchObject({ squad, captain_id: 5, vice_captain_id: 1, match_id: 7 });
  expect(body?.super_sub_player_id).toBe(superSub);
});

test('a squad without captain is not saved', () => {
  expect(
    createSquadSaveBody(createSquadState({ ...cricketPicks, captain: undefined }, impact), 7),
  ).toBe(undefined);
});

test('the kabaddi bench has the players who are not picked', () => {
  const players = [
    { id: 1, role: 'Raider' },
    { id: 2, role: 'Raider' },
    { id: 3, role: 'All-Rounder' },
  ];
  const squad = createSquadState({ selectedKBRaider: [{ id: '1' }], superSub: { id: 2 } }, kabaddi);
  expect(getKabaddiBench(squad, players)).toEqual({
    raider: [players[1]],
    defenders: [],
    allRounders: [players[2]],
  });
});

test.each([
  ['cricket', 1, 'selectedBatsmen', [1, 3]],
  ['football', 2, 'selectedForwards', []],
  ['kabaddi', 3, 'selectedKBRaider', [1, 3]],
])('finds picks outside the lineup of %s', (_, sport, list, expected) => {
  const picks = [
    { id: 1, is_playing: true },
    { id: 2, is_playing: false },
    { id: 3, is_playing: false },
    { id: 4 },
    // The lineup of the other team is not announced yet.
    { id: 5, is_playing: false, team_id: 9 },
  ];
  const players = [
    { id: 1, is_playing: false },
    { id: 2, is_playing: true },
    { id: 5, is_playing: false, team_id: 9 },
  ];
  const squad = createSquadState({ [list]: picks }, getSportRules(sport));
  expect(findPicksOutsideLineup(squad, players).map(({ id }) => id)).toEqual(expected);
});
