import type { LiveMatch } from '../../matches/match';
import type { User } from '../../users/users';

/** Both ids, the smaller one first. */
export const privateRoomId = ({ id }: User, other: User): string =>
  `${Math.min(id, other.id)}_${Math.max(id, other.id)}`;

/** The chat for all users who look at a match. */
export const lobbyRoomId = ({ id, record }: LiveMatch): string => `${id}_${record.sport_id}_match`;

/** Lobbies and chats of leagues are open to all users. */
export const isPublicRoom = (roomId: string): boolean => /_(match|league)$/.test(roomId);

export const isPrivateRoom = (roomId: string): boolean => /^\d+_\d+$/.test(roomId);
