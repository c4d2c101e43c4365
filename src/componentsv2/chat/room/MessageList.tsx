import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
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
  getKey: (message: Message) => string;
  renderMessage: (message: Message, at: number) => ReactElement | null;
  /** Left out when there is nothing older. */
  loadOlder?: () => Promise<unknown>;
  /** Given while the messages end before the newest one. */
  loadNewer?: () => Promise<unknown>;
  /** A message to bring into sight, each time another record names it. */
  focus?: { id: string };
  /** Leads to the newest message where the list does not reach it. */
  showNewest?: () => void;
  /** Told whether the reader is away from the newest message. */
  onAwayChange?: (isAway: boolean) => void;
  /** What floats over the upper end of the list is so high. */
  topInset?: number;
}

/** Further away than this from the newest message, in points, somebody reads what was said before. */
const SCROLLED_UP_DISTANCE = 120;
/** After so many milliseconds, new rows have their places. */
const LAYOUT_DELAY = 100;

/** What was said, the newest at the bottom. What is being read stays where it is, whatever comes. */
export function MessageList<Message extends ChatMessage>(props: MessageListProps<Message>) {
  const { messages, getKey, renderMessage, loadOlder, focus, showNewest, topInset = 0 } = props;
  const list = useRef<FlatList<Message>>(null);
  const [isLoadingOlder, startLoadingOlder] = usePending(loadOlder);
  const [isLoadingNewer, startLoadingNewer] = usePending(props.loadNewer);

  /** The newest message when the reader went away from it. */
  const [newestWhenLeft, setNewestWhenLeft] = useState<string>();
  const newest = messages[0];
  // What lay between a stretch of the past and the newest message is no news.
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
  // Who writes something sees it.
  const sendingKey = newest && 'isSending' in newest ? getKey(newest) : undefined;
  useEffect(() => {
    if (sendingKey) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [sendingKey]);

  // Nothing is added before the message stands where it is read.
  const isScrolling = useRef(false);
  const scrollToFocus = useEffectEvent(() => {
    const index = messages.findIndex(({ id }) => id === focus?.id);
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  });
  const frame = useRef<View>(null);
  const focusedRow = useRef<View>(null);
  const offset = useRef(0);
  /** In a browser, the list does not hear that news has moved the rows, and misses the place by it. */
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
        scrollEventThrottle={100}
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

/** On phones; browsers do so by themselves. Who sees the newest message sees the next one as well. */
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
