import type { Club } from '../../../core/records/social';
import { getJoinLabel, getViewer } from './viewer';

const club: Club = { id: 5, admin_id: 1, max_limit: 3, members: [{ id: 1 }, { id: '2' }] };
const fullClub: Club = { ...club, max_limit: 2 };
const getViewerOf = (userId: number, viewedClub = club) =>
  getViewer(viewedClub, userId, [{ id: '3' }], [{ id: 5 }]);

test('captain, members, requesters and guests are recognized, with any type of id', () => {
  expect(getViewerOf(1)).toMatchObject({ isCaptain: true, isMember: true, isPending: false });
  expect(getViewerOf(2)).toMatchObject({ isCaptain: false, isMember: true });
  expect(getViewerOf(3)).toMatchObject({ isMember: false, isPending: true, isInvited: true });
  expect(getViewer(club, 4, [], [{ id: 6 }])).toMatchObject({ isInvited: false });
});

test.each([
  ['Join', 4, club],
  ['Request to join', 4, { ...club, permission: 1 }],
  ['Request Pending', 3, { ...fullClub, permission: true }],
  ['Club Full', 4, fullClub],
  ['Club Full', 4, { ...fullClub, permission: true }],
] as const)('the join button can be "%s"', (label, userId, viewedClub) =>
  expect(getJoinLabel(getViewerOf(userId, viewedClub), viewedClub)).toBe(label),
);
