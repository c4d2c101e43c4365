import type { Actions } from '../../../api';
import type { ChatMessage } from '../../../api/chat/messages';
import type { ChatPerson } from '../../../api/chat/users';
import type { Id } from '../../../core/records/id';
import type { Navigation } from '../../../shell/NavigationService';

type ChatKind = 'private' | 'club' | 'league' | 'lobby';

/** In a lobby, a challenge leads on within the screen of the match. */
type OpenChallenge = (kind: 'joined' | 'challenge', leagueId: Id) => void;

/** What every message needs of the chat around it. It stays the same record while the chat is open. */
export interface ChatHost {
  kind: ChatKind;
  userId: number;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'push' | 'getParam' | 'isFocused'>;
  /** A tap on a message, or a long press. */
  onTap: (message: ChatMessage) => void;
  /** It is swiped to the right. */
  onReply: (message: ChatMessage) => void;
  onAvatarPress: (message: ChatMessage) => void;
  /** What can be done with the user's own one. */
  onMore: (message: ChatMessage) => void;
  onReactionsPress: (message: ChatMessage) => void;
  openChallenge?: OpenChallenge;
  /** Whom the user talks with in a private chat. */
  rival?: ChatPerson;
}

/** Has the phones of the others tell of a message that has arrived. */
export type NotifyOthers = (message: string, isGif: boolean) => void;
