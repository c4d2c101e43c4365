import type { Player, Squad } from '../../../core/records/squad';
import { getPickSquadParams } from './pickSquadParams';

const player = (id: number, role: string, team: string): Player => ({
  id,
  role,
  team_short_name: team,
  team_logo: `${team}.svg`,
  event_player_credit: 9.5,
});

const opening = { matchId: 7, isEdit: false } as const;
const ids = (players: readonly Player[] = []) => players.map(({ id }) => id);

test('the supersub of a saved cricket squad becomes one of its picks', () => {
  const squad: Squad = {
    id: 5,
    team_name: 'Squad 2',
    captain: 2,
    squad: [player(1, 'Bowler', 'AAA'), player(2, 'Batsman', 'BBB'), player(3, 'Bowler', 'BBB')],
    super_sub_player: player(4, 'Bowler', 'AAA'),
  };
  const copy = getPickSquadParams(squad, { ...opening, sportId: 1, type: 'upcoming' });

  expect(ids(copy.selectedBowlers)).toEqual([1, 3, 4]);
  expect(copy).toMatchObject({
    teams: { 'AAA,AAA.svg': 2, 'BBB,BBB.svg': 2 },
    creditsLeft: 110 - 4 * 9.5,
    superSub: { id: 4 },
    squadName: '',
    type: undefined,
    userTeamId: 5,
  });
  expect(
    getPickSquadParams(squad, { ...opening, isEdit: true, sportId: 1, type: 'upcoming' }),
  ).toMatchObject({ squadName: 'Squad 2', type: 'upcoming' });
});

test('the supersub of a saved kabaddi squad is not one of its picks', () => {
  const squad = {
    squad: [player(1, 'Defender', 'AAA'), player(2, 'Raider', 'AAA')],
    super_sub_player: player(3, 'Raider', 'BBB'),
  };
  const copy = getPickSquadParams(squad, { ...opening, sportId: 3 });
  expect(ids(copy.selectedKBRaider)).toEqual([2]);
  expect(copy).toMatchObject({
    teams: { 'AAA,AAA.svg': 2 },
    creditsLeft: 100 - 2 * 9.5,
    superSub: { id: 3 },
  });
  expect(copy.selectedDefenders).toBeUndefined();
});
