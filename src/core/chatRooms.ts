import type { Id } from './records/id';

/** A club's chat room and its voice channel bear this name. */
export const clubRoom = (clubId: Id): string => `${clubId}_club`;
