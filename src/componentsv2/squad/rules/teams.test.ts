import { sortPlayers } from '../picking/sortPlayers';
import { getTeams } from './teams';

test('two teams with the same short name are told apart by their logos', () => {
  const players = ['a', 'b', 'a', 'b'].map((team_logo, id) => ({
    id,
    role: 'Raider',
    team_short_name: 'AAA',
    team_logo,
  }));
  expect(getTeams(players)).toEqual([players[0], players[1]]);
  const { byRole } = sortPlayers(players, 'team_short_name');
  expect(byRole.Raider?.map(({ team_logo }) => team_logo)).toEqual(['b', 'b', 'a', 'a']);
});

test('a player without a logo is not taken for the other team', () => {
  const players = [
    { team_short_name: 'AAA', team_logo: 'a' },
    { team_short_name: 'AAA' },
    { team_short_name: 'BBB', team_logo: 'b' },
  ];
  expect(getTeams(players)).toEqual([players[0], players[2]]);
});
