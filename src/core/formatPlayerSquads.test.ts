import { formatPlayerSquads } from './formatPlayerSquads';

test('lists the numbers of the squads that contain a player', () => {
  const mySquads = [
    { team_name: 'Squad 1', squad: [{ id: 7 }] },
    { team_name: 'Squad 2', squad: [{ id: 8 }] },
    { team_name: 'Squad 3', squad: [{ id: '7' }] },
  ];
  expect(formatPlayerSquads({ id: 7 }, mySquads)).toBe('S1, S3');
  expect(formatPlayerSquads({ id: 9 }, mySquads)).toBe('');
});
