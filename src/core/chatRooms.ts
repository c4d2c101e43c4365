import type { Id } from './records/id';

/** Also the name of the club's voice channel. */
export const clubRoomId = (clubId: Id): string => `${clubId}_club`;

/** Both users get the same id, since the lower user id comes first. */
export const privateRoomId = (one: Id, other: Id): string =>
  [Number(one), Number(other)].sort((a, b) => a - b).join('_');

export const lobbyRoomId = (matchId: Id, sportId: Id): string => `${matchId}_${sportId}_match`;

export const leagueRoomId = (matchId: Id, leagueId: Id): string => `${matchId}_${leagueId}_league`;
