import type { Id } from './records/id';

/** A club's chat room and its voice channel bear this name. */
export const clubRoomId = (clubId: Id): string => `${clubId}_club`;

/** The room of two users, whoever of them writes first. */
export const privateRoomId = (one: Id, other: Id): string =>
  [Number(one), Number(other)].sort((a, b) => a - b).join('_');

/** The public room of a match. */
export const lobbyRoomId = (matchId: Id, sportId: Id): string => `${matchId}_${sportId}_match`;

/** The room of all who play in a league. */
export const leagueRoomId = (matchId: Id, leagueId: Id): string => `${matchId}_${leagueId}_league`;
