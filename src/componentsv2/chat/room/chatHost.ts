import type { Actions } from '../../../api';
import type { ChatMessage } from '../../../api/chat/messages';
import type { ChatPerson } from '../../../api/chat/users';
import type { Id } from '../../../core/records/id';
import type { Navigation } from '../../../shell/NavigationService';

type ChatKind = 'private' | 'club' | 'league' | 'lobby';

/** In a lobby, challenges open inside the match's screen. */
type OpenChallenge = (kind: 'joined' | 'challenge', leagueId: Id) => void;

/**
 * What messages need from their chat. It must stay the same object, since messages are memoized.
 */
export interface ChatHost {
  kind: ChatKind;
  userId: number;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'push' | 'getParam' | 'isFocused'>;
  /** Called after a tap or a long press. */
  onTap: (message: ChatMessage) => void;
  /** Called after a swipe to the right. */
  onReply: (message: ChatMessage) => void;
  onAvatarPress: (message: ChatMessage) => void;
  /** Opens the menu of the user's own message. */
  onMore: (message: ChatMessage) => void;
  onReactionsPress: (message: ChatMessage) => void;
  openChallenge?: OpenChallenge;
  rival?: ChatPerson;
}

/** Sends a push notification about a message to the other users. */
export type NotifyOthers = (message: string, isGif: boolean) => void;
