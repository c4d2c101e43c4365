import { inSquads } from './inSquads';

test('lists the numbers of the squads that contain a player', () => {
  const mySquads = [
    { team_name: 'Squad 1', squad: [{ id: 7 }] },
    { team_name: 'Squad 2', squad: [{ id: 8 }] },
    { team_name: 'Squad 3', squad: [{ id: '7' }] },
  ];
  expect(inSquads({ id: 7 }, mySquads)).toBe('S1, S3');
  expect(inSquads({ id: 9 }, mySquads)).toBe('');
});
