import { joinRoom } from '../../../../api/chat/joinRoom';
import { lobbyRoomId } from '../../../../core/chatRooms';
import type { Id } from '../../../../core/records/id';

interface Visit {
  userId: Id;
  matchId: Id;
  sportId: Id;
  /** Called with the user's id on the chat server. */
  onMember: (chatUserId: string) => void;
}

/** Adds the user to the match's lobby, and returns the number of unread messages. */
export const enterLobby = ({ userId, matchId, sportId, onMember }: Visit) =>
  joinRoom(userId, lobbyRoomId(matchId, sportId), onMember);
