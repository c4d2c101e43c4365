import { type ReactElement, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../api/chat/messages';
import { Badge } from '../../../ui/Badge';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { sortArrowIcons } from '../../../ui/icons';
import { loaderAnimation } from '../../../ui/loaderAnimations';
import { LottieLoader } from '../../../ui/LottieLoader';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { usePending } from '../../../ui/usePending';

interface MessageListProps<Message extends ChatMessage> {
  /** The newest first. */
  messages: readonly Message[];
  keyOf: (message: Message) => string;
  renderMessage: (message: Message, at: number) => ReactElement | null;
  /** Left out when there is nothing older. */
  readOlder?: () => Promise<unknown>;
  /** What floats over the upper end of the list is so high. */
  topInset?: number;
}

/** Further away than this from the newest message, in points, somebody reads what was said before. */
const AWAY = 120;

/** What was said, the newest at the bottom. What is being read stays where it is, whatever comes. */
export function MessageList<Message extends ChatMessage>(props: MessageListProps<Message>) {
  const { messages, keyOf, renderMessage, readOlder, topInset = 0 } = props;
  const list = useRef<FlatList<Message>>(null);
  const [isLoadingOlder, loadOlder] = usePending(readOlder);

  /** The newest message when the reader went away from it. */
  const [left, setLeft] = useState<string>();
  const newest = messages[0];
  const newsAt = messages.findIndex((message) => keyOf(message) === left);
  const toNewest = () => list.current?.scrollToOffset({ offset: 0, animated: true });
  // Who writes something sees it.
  const own = newest && 'isSending' in newest ? keyOf(newest) : undefined;
  useEffect(() => {
    if (own) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [own]);

  return (
    <View style={styles.full}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => renderMessage(item, index)}
        initialNumToRender={20}
        maxToRenderPerBatch={20}
        maintainVisibleContentPosition={stays}
        onScroll={({ nativeEvent }) => {
          const isAway = nativeEvent.contentOffset.y > AWAY;
          if (isAway !== (left !== undefined))
            setLeft(isAway && newest ? keyOf(newest) : undefined);
        }}
        scrollEventThrottle={100}
        onEndReachedThreshold={1}
        onEndReached={loadOlder}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListFooterComponent={
          <View style={{ paddingTop: topInset }}>{isLoadingOlder && <LoadingMessages />}</View>
        }
      />
      {left !== undefined && (
        <View style={styles.down}>
          <IconButton
            accessibilityLabel="Newest messages"
            width={44}
            height={44}
            bgColor={palette.emptyState}
            style={styles.round}
            onPress={toNewest}
          >
            <Icon name={sortArrowIcons.downArrow} width={18} height={18} />
          </IconButton>
          {newsAt > 0 && (
            <View style={styles.count}>
              <Badge success count={newsAt} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/** On phones; browsers do so by themselves. Who sees the newest message sees the next one as well. */
const stays = { minIndexForVisible: 0, autoscrollToTopThreshold: AWAY };

const LoadingMessages = () => (
  <View style={styles.more}>
    <TextView extraSmall>Loading Messages</TextView>
    <View style={styles.balls}>
      <LottieLoader source={loaderAnimation} loop />
    </View>
  </View>
);

const styles = StyleSheet.create({
  full: { flex: 1 },
  more: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    margin: 8,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: '#148F17',
  },
  balls: { width: 36, height: 20 },
  down: { position: 'absolute', right: 12, bottom: 12 },
  round: { borderRadius: 22 },
  count: { position: 'absolute', top: -6, right: -4 },
});
