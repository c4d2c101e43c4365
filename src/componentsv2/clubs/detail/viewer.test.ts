import type { Club } from '../../../core/records/social';
import { joinLabel, viewerOf } from './viewer';

const club: Club = { id: 5, admin_id: 1, max_limit: 3, members: [{ id: 1 }, { id: '2' }] };
const full: Club = { ...club, max_limit: 2 };
const see = (userId: number, seen = club) => viewerOf(seen, userId, [{ id: '3' }], [{ id: 5 }]);

test('captain, members, requesters and guests are told apart, whatever their ids are', () => {
  expect(see(1)).toMatchObject({ isCaptain: true, isMember: true, isPending: false });
  expect(see(2)).toMatchObject({ isCaptain: false, isMember: true });
  expect(see(3)).toMatchObject({ isMember: false, isPending: true, isInvited: true });
  expect(viewerOf(club, 4, [], [{ id: 6 }])).toMatchObject({ isInvited: false });
});

test.each([
  ['Join', 4, club],
  ['Request to join', 4, { ...club, permission: 1 }],
  ['Request Pending', 3, { ...full, permission: true }],
  ['Club Full', 4, full],
  ['Club Full', 4, { ...full, permission: true }],
] as const)('%s', (label, userId, seen) => expect(joinLabel(see(userId, seen), seen)).toBe(label));
