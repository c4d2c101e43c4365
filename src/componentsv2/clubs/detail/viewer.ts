import { sameId, type Id } from '../../../core/records/id';
import type { Club, ClubInviteRecord, ClubJoinRequest } from '../../../core/records/social';

export interface Viewer {
  isCaptain: boolean;
  isMember: boolean;
  /** True if the user has requested to join. */
  isPending: boolean;
  isInvited: boolean;
  isFull: boolean;
}

export function getViewer(
  club: Club,
  userId: Id | undefined,
  requests: readonly ClubJoinRequest[],
  invites: readonly ClubInviteRecord[],
): Viewer {
  const members = club.members ?? [];
  const isUser = ({ id }: { id?: Id }) => sameId(id, userId);
  return {
    isCaptain: sameId(club.admin_id, userId),
    isMember: members.some(isUser),
    isPending: requests.some(isUser),
    isInvited: invites.some(({ id }) => sameId(id, club.id)),
    isFull: members.length >= (club.max_limit ?? Infinity),
  };
}

export function getJoinLabel({ isPending, isFull }: Viewer, { permission }: Club): string {
  if (isPending) return 'Request Pending';
  if (isFull) return 'Club Full';
  return permission ? 'Request to join' : 'Join';
}
