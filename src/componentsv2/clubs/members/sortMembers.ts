import { orderBy } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { ClubMember } from '../../../core/records/social';

/** Returns the captain first, then the others by XP. */
export function sortMembers(members: readonly ClubMember[], captain?: Id): ClubMember[] {
  const sorted = orderBy(members, ({ xp }) => xp ?? 0, true);
  const isCaptain = ({ id }: ClubMember) => sameId(id, captain);
  return [...sorted.filter(isCaptain), ...sorted.filter((member) => !isCaptain(member))];
}
