/*
 * Renders a chat room through `useRoom`, which supplies the messages, the failure flag and the
 * paging. A failed room renders nothing, a room without data yet shows the loader, and a room with
 * no messages shows a greeting prompt. Otherwise the messages go into an inverted list, and
 * scrolling towards the oldest calls `loadMore`.
 */
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import type { ReactionCatalogueEntry } from '../../../core/records/social';
import type { ChatMessage } from '../../../api/chat/messages';
import { EmptyState } from '../../../ui/EmptyState';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { ChatMessageItem } from '../../chat/ChatMessageItem';
import { useRoom } from '../../chat/useRoom';

interface LeagueChatMessageListProps {
  chatId: string;
  userId: number;
  catalogue: readonly ReactionCatalogueEntry[];
  onChoose: (message: ChatMessage) => void;
  onFacePress: (message: ChatMessage) => void;
}

/** What was said in a league, the newest at the bottom. */
export function LeagueChatMessageList({ chatId, userId, ...rest }: LeagueChatMessageListProps) {
  const { messages, hasFailed, isLoadingMore, loadMore } = useRoom(chatId, userId);
  // Checked before `messages`, so a failure never leaves the loader spinning.
  if (hasFailed) return null;
  if (!messages) return <Loader description="Loading Chat..." />;
  if (messages.length === 0) {
    return (
      <EmptyState
        imageUrl={require('../../../imagesv2/chat/no-messages.svg')}
        width={100}
        height={100}
        description="Say hello to all !"
      />
    );
  }
  // `inverted` puts index 0 at the bottom, so `messages` has to be newest first. The end of the
  // list is therefore its visual top: `onEndReached` asks for older messages, and the footer
  // appears above them. `rest` hands the catalogue and both press handlers to each item unchanged.
  return (
    <FlatList
      inverted
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ChatMessageItem
          {...rest}
          message={item}
          userId={userId}
          isOwn={item.senderId === userId}
        />
      )}
      initialNumToRender={50}
      maxToRenderPerBatch={50}
      onEndReachedThreshold={0.25}
      onEndReached={loadMore}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      ListFooterComponent={isLoadingMore ? <LoadingMessages /> : null}
    />
  );
}

const LoadingMessages = () => (
  <View style={styles.more}>
    <TextView extraSmall>Loading Messages</TextView>
    <ActivityIndicator color="#fff" size="small" />
  </View>
);

const styles = StyleSheet.create({
  more: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '#148F17',
  },
});
