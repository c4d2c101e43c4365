import { joinRoom } from '../api/chat/joinRoom';
import { leagueRoomId } from '../core/chatRooms';
import type { Id } from '../core/records/id';

/** Makes the user a member of the league's chat room, and answers how many of its messages are unread. */
export const joinLeagueChat = (user: Id, matchId: Id, leagueId: Id) =>
  joinRoom(user, leagueRoomId(matchId, leagueId));
