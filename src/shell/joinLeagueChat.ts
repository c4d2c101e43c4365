import { joinRoom } from '../api/chat/joinRoom';
import { leagueRoomId } from '../core/chatRooms';
import type { Id } from '../core/records/id';

/** Adds the user to the league's chat room. Returns the number of unread messages. */
export const joinLeagueChat = (user: Id, matchId: Id, leagueId: Id) =>
  joinRoom(user, leagueRoomId(matchId, leagueId));
