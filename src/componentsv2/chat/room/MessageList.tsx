import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../api/chat/messages';
import { loaderAnimation } from '../../../ui/animations/loaderAnimations';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { Badge } from '../../../ui/Badge';
import { usePending } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { sortArrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface MessageListProps<Message extends ChatMessage> {
  /** The newest first. */
  messages: readonly Message[];
  getKey: (message: Message) => string;
  renderMessage: (message: Message, index: number) => ReactElement | null;
  /** Undefined if there are no older messages. */
  loadOlder?: () => Promise<unknown>;
  /** Only set if the list ends before the newest message. */
  loadNewer?: () => Promise<unknown>;
  /** The list scrolls to this message whenever the object changes. */
  focus?: { id: string };
  /** Only set if the newest message is not in the list. */
  showNewest?: () => void;
  /** Called with true when the user has scrolled away from the newest message. */
  onAwayChange?: (isAway: boolean) => void;
  /** In points. The height of what covers the top of the list. */
  topInset?: number;
}

/** In points. Users who have scrolled further are reading older messages. */
const SCROLLED_UP_DISTANCE = 120;
/** In ms. After this time, new rows have their positions. */
const LAYOUT_DELAY = 100;

/**
 * Shows the newest message at the bottom. New messages do not move those that the user is reading.
 */
export function MessageList<Message extends ChatMessage>(props: MessageListProps<Message>) {
  const { messages, getKey, renderMessage, loadOlder, focus, showNewest, topInset = 0 } = props;
  const list = useRef<FlatList<Message>>(null);
  const [isLoadingOlder, startLoadingOlder] = usePending(loadOlder);
  const [isLoadingNewer, startLoadingNewer] = usePending(props.loadNewer);

  /** Key of the newest message when the user scrolled up. Later ones are counted. */
  const [newestWhenLeft, setNewestWhenLeft] = useState<string>();
  const newest = messages[0];
  // Messages that close the gap to the newest one are not new.
  const [hadGap, setHadGap] = useState(!!showNewest);
  if (hadGap !== !!showNewest) {
    setHadGap(!!showNewest);
    if (newestWhenLeft !== undefined && newest) setNewestWhenLeft(getKey(newest));
  }
  const isAway = newestWhenLeft !== undefined || !!showNewest;
  const notifyAway = useEffectEvent((isAwayNow: boolean) => props.onAwayChange?.(isAwayNow));
  useEffect(() => {
    notifyAway(isAway);
    return () => notifyAway(false);
  }, [isAway]);
  const unreadCount = messages.findIndex((message) => getKey(message) === newestWhenLeft);
  const scrollToNewest = () => {
    if (showNewest) showNewest();
    else list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  const sendingKey = newest && 'isSending' in newest ? getKey(newest) : undefined;
  useEffect(() => {
    if (sendingKey) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [sendingKey]);

  // While true, no newer messages are loaded, since they would move the target.
  const isScrolling = useRef(false);
  const scrollToFocus = useEffectEvent(() => {
    const index = messages.findIndex(({ id }) => id === focus?.id);
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  });
  const frame = useRef<View>(null);
  const focusedRow = useRef<View>(null);
  const offset = useRef(0);
  /** In browsers, the list misses its target if new messages have moved the rows. */
  const correctOffset = () =>
    frame.current?.measureInWindow((_x, top, _width, height) =>
      focusedRow.current?.measureInWindow((_rowX, rowTop, _rowWidth, rowHeight) => {
        const missedBy = rowTop + rowHeight / 2 - (top + height / 2);
        list.current?.scrollToOffset({ offset: offset.current - missedBy, animated: false });
      }),
    );
  useEffect(() => {
    if (!focus) return;
    isScrolling.current = true;
    const timers = [
      setTimeout(() => scrollToFocus(), LAYOUT_DELAY),
      setTimeout(correctOffset, 3 * LAYOUT_DELAY),
      setTimeout(() => {
        isScrolling.current = false;
      }, 4 * LAYOUT_DELAY),
    ];
    return () => timers.forEach(clearTimeout);
  }, [focus]);

  return (
    <View ref={frame} style={styles.full}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={getKey}
        renderItem={({ item, index }) => (
          <View ref={item.id === focus?.id ? focusedRow : undefined}>
            {renderMessage(item, index)}
          </View>
        )}
        initialNumToRender={12}
        maxToRenderPerBatch={12}
        windowSize={5}
        maintainVisibleContentPosition={keepPosition}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          const isScrolledUp = offset.current > SCROLLED_UP_DISTANCE;
          if (isScrolledUp !== (newestWhenLeft !== undefined))
            setNewestWhenLeft(isScrolledUp && newest ? getKey(newest) : undefined);
        }}
        // With more than 16 ms, Android drops the last event of a quick swipe.
        scrollEventThrottle={16}
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
          const retry = () =>
            list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
          setTimeout(retry, LAYOUT_DELAY);
        }}
        onStartReachedThreshold={1}
        onStartReached={() => {
          if (props.loadNewer && !isScrolling.current) startLoadingNewer();
        }}
        onEndReachedThreshold={1}
        onEndReached={startLoadingOlder}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={isLoadingNewer ? <LoadingMessages /> : null}
        ListFooterComponent={
          <View style={{ paddingTop: topInset }}>{isLoadingOlder && <LoadingMessages />}</View>
        }
      />
      {isAway && (
        <View style={styles.down}>
          <IconButton
            accessibilityLabel="Newest messages"
            width={44}
            height={44}
            bgColor="#fff"
            style={styles.round}
            onPress={scrollToNewest}
          >
            <Icon
              name={sortArrowIcons.downArrow}
              width={18}
              height={18}
              fillColor={palette.background}
            />
          </IconButton>
          {unreadCount > 0 && (
            <View style={styles.count}>
              <Badge success count={unreadCount} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/** Phones need this, browsers do it by default. At the bottom, the list follows new messages. */
const keepPosition = { minIndexForVisible: 0, autoscrollToTopThreshold: SCROLLED_UP_DISTANCE };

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
