import type { LiveMatch } from '../../matches/match';
import type { User } from '../../users/users';

/** The chat of two users is named by both, the smaller id first. */
export const privateRoomId = ({ id }: User, other: User): string =>
  `${Math.min(id, other.id)}_${Math.max(id, other.id)}`;

/** The chat that everybody sees who looks at a match. */
export const lobbyRoomId = ({ id, record }: LiveMatch): string => `${id}_${record.sport_id}_match`;

/** Nobody has to be let into lobbies and the rooms of leagues. */
export const isPublicRoom = (roomId: string): boolean => /_(match|league)$/.test(roomId);

export const isPrivateRoom = (roomId: string): boolean => /^\d+_\d+$/.test(roomId);
