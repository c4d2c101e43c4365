/*
 * Looks up other users by id for the social routes and shapes them for rival lists. Both lookups
 * go through `personWith`, so the users they return are active.
 */
import type { FastifyRequest } from 'fastify';
import type { RivalListEntry } from '../../src/core/records/social';
import { refuse, worldOf, type Fields } from '../http';
import type { User } from '../users/users';
import type { World } from '../world';

/** Other users can find only active users who have completed the sign-up. */
export const isActiveUser = ({ profileCreated, standing }: User): boolean =>
  profileCreated && standing === 'active';

/**
 * An inactive user gets the same 404 as an unknown id, so the answer doesn't tell them apart.
 */
const personWith = (world: World, id: number): User => {
  const user = world.users.get(id);
  return user && isActiveUser(user)
    ? user
    : refuse(404, 'User not found', 'Nobody here has this id.');
};

/** Returns the user whose id is in the given field. */
export const requireNamedUser = (request: FastifyRequest, fields: Fields, name: string): User =>
  personWith(worldOf(request), fields.id(name));

/** Without duplicates. */
export function requireNamedUsers(request: FastifyRequest, fields: Fields, name: string): User[] {
  // Converting before the `Set` matters: '7' and 7 become one id, and the user is returned once.
  const ids = fields.list(name).map(Number);
  return [...new Set(ids)].map((id) => personWith(worldOf(request), id));
}

export const toRivalEntry = (world: World, user: User): RivalListEntry => ({
  id: user.id,
  team_name: user.teamName,
  profile_photo_small: user.photo,
  level: user.level,
  xp_earned: user.xp,
  has_club: world.social.clubs.of(user) !== undefined,
});

/**
 * Ignores case. An empty text matches every name, so an empty search keeps the whole list.
 */
export const hasNameLike =
  (text: string) =>
  ({ teamName }: User): boolean =>
    teamName.toLowerCase().includes(text.toLowerCase());
