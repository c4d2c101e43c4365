import type { ClubMember } from '../../../core/records/social';
import { sortMembers } from './sortMembers';

test('the captain is first, others are sorted by XP, and those without XP are last', () => {
  // The server may send null.
  const members: ClubMember[] = [
    { id: 1, ...JSON.parse('{"xp":null}') },
    { id: 2, xp: 5 },
    { id: 3, xp: 9 },
    { id: '4', xp: 1 },
    { id: 5, xp: 9 },
  ];
  expect(sortMembers(members, 4).map(({ id }) => id)).toEqual(['4', 3, 5, 2, 1]);
});
