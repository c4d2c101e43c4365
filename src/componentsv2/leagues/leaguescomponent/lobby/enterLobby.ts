import { joinRoom } from '../../../../api/chat/joinRoom';
import { lobbyRoomId } from '../../../../core/chatRooms';
import type { Id } from '../../../../core/records/id';

interface Visit {
  userId: Id;
  matchId: Id;
  sportId: Id;
  /** Told the id under which the chat knows the user. */
  onMember: (chatUserId: string) => void;
}

/** Makes the user a member of the match's lobby, and answers how many of its messages are unread. */
export const enterLobby = ({ userId, matchId, sportId, onMember }: Visit) =>
  joinRoom(userId, lobbyRoomId(matchId, sportId), onMember);
