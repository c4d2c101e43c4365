import type { Id } from './records/id';

/** A club's chat room and its voice channel bear this name. */
export const clubRoom = (clubId: Id): string => `${clubId}_club`;

/** The room of two users, whoever of them writes first. */
export const privateRoom = (one: Id, other: Id): string =>
  [Number(one), Number(other)].sort((a, b) => a - b).join('_');
