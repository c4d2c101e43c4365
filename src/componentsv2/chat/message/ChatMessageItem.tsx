import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { ErrorBoundary } from '../../../ui/layout/ErrorBoundary';
import { TextView } from '../../../ui/TextView';
import { ChallengeCard } from '../cards/ChallengeCard';
import { ChallengeResultCard } from '../cards/ChallengeResultCard';
import { ClubInviteCard } from '../cards/ClubInviteCard';
import type { ChatHost } from '../room/chatHost';
import { type CardKind, type ChatEntry, getCardKind } from '../room/entries';
import { ChatAvatar } from './ChatAvatar';
import { ChatBubble } from './ChatBubble';
import { messageRowStyle } from './messageRowStyle';
import { getSender } from './messages';

export interface ChatMessageItemProps {
  message: ChatEntry;
  catalogue: readonly ReactionCatalogueEntry[];
  host: ChatHost;
}

export const ChatMessageItem = memo((props: ChatMessageItemProps) => {
  const { message, host } = props;
  const isOwn = message.senderId === host.userId;
  const card = getCardKind(message, host.kind === 'lobby');
  return (
    <View style={[messageRowStyle, isOwn && styles.ownRow]}>
      {!isOwn && (
        <ChatAvatar
          {...getSender(message)}
          isLobby={host.kind === 'lobby'}
          onPress={() => host.onAvatarPress(message)}
        />
      )}
      {card ? (
        // If a card throws, the other messages stay visible.
        <ErrorBoundary fallback={() => <ExpiredMessage />}>
          <Card {...props} card={card} />
        </ErrorBoundary>
      ) : (
        <ChatBubble {...props} isOwn={isOwn} />
      )}
    </View>
  );
});

const ExpiredMessage = () => (
  <TextView small align="center" opacity={0.5} style={styles.expired}>
    Message Expired...
  </TextView>
);

function Card({ card, message, host }: ChatMessageItemProps & { card: CardKind }) {
  const { challenge, clubInvite } = message;
  if (card === 'challenge' && challenge) return <ChallengeCard content={challenge} host={host} />;
  if (card === 'result' && challenge) {
    return <ChallengeResultCard content={challenge} sender={getSender(message)} host={host} />;
  }
  if (card === 'clubInvite' && clubInvite)
    return <ClubInviteCard content={clubInvite} host={host} />;
  return <ExpiredMessage />;
}

const styles = StyleSheet.create({
  ownRow: { justifyContent: 'flex-end' },
  expired: { flex: 1, paddingVertical: 10 },
});
