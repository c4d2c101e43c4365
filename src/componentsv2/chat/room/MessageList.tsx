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
  keyOf: (message: Message) => string;
  renderMessage: (message: Message, at: number) => ReactElement | null;
  /** Left out when there is nothing older. */
  readOlder?: () => Promise<unknown>;
  /** Given while the messages end before the newest one. */
  readNewer?: () => Promise<unknown>;
  /** A message to bring into sight, each time another record names it. */
  focus?: { id: string };
  /** Leads to the newest message where the list does not reach it. */
  onNewest?: () => void;
  /** Told whether the reader is away from the newest message. */
  onAway?: (isAway: boolean) => void;
  /** What floats over the upper end of the list is so high. */
  topInset?: number;
}

/** Further away than this from the newest message, in points, somebody reads what was said before. */
const AWAY = 120;
/** After so many milliseconds, new rows have their places. */
const LAID_OUT = 100;

/** What was said, the newest at the bottom. What is being read stays where it is, whatever comes. */
export function MessageList<Message extends ChatMessage>(props: MessageListProps<Message>) {
  const { messages, keyOf, renderMessage, readOlder, focus, onNewest, topInset = 0 } = props;
  const list = useRef<FlatList<Message>>(null);
  const [isLoadingOlder, loadOlder] = usePending(readOlder);
  const [isLoadingNewer, loadNewer] = usePending(props.readNewer);

  /** The newest message when the reader went away from it. */
  const [left, setLeft] = useState<string>();
  const newest = messages[0];
  // What lay between a stretch of the past and the newest message is no news.
  const [wasApart, setWasApart] = useState(!!onNewest);
  if (wasApart !== !!onNewest) {
    setWasApart(!!onNewest);
    if (left !== undefined && newest) setLeft(keyOf(newest));
  }
  const isAway = left !== undefined || !!onNewest;
  const tellAway = useEffectEvent((now: boolean) => props.onAway?.(now));
  useEffect(() => {
    tellAway(isAway);
    return () => tellAway(false);
  }, [isAway]);
  const newsAt = messages.findIndex((message) => keyOf(message) === left);
  const toNewest = () => {
    if (onNewest) onNewest();
    else list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  // Who writes something sees it.
  const own = newest && 'isSending' in newest ? keyOf(newest) : undefined;
  useEffect(() => {
    if (own) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [own]);

  // Nothing is added before the message stands where it is read.
  const isMoving = useRef(false);
  const bring = useEffectEvent(() => {
    const index = messages.findIndex(({ id }) => id === focus?.id);
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  });
  const frame = useRef<View>(null);
  const sought = useRef<View>(null);
  const offset = useRef(0);
  /** In a browser, the list does not hear that news has moved the rows, and misses the place by it. */
  const correct = () =>
    frame.current?.measureInWindow((_x, top, _width, height) =>
      sought.current?.measureInWindow((_rowX, rowTop, _rowWidth, rowHeight) => {
        const missedBy = rowTop + rowHeight / 2 - (top + height / 2);
        list.current?.scrollToOffset({ offset: offset.current - missedBy, animated: false });
      }),
    );
  useEffect(() => {
    if (!focus) return;
    isMoving.current = true;
    const timers = [
      setTimeout(() => bring(), LAID_OUT),
      setTimeout(correct, 3 * LAID_OUT),
      setTimeout(() => {
        isMoving.current = false;
      }, 4 * LAID_OUT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [focus]);

  return (
    <View ref={frame} style={styles.full}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <View ref={item.id === focus?.id ? sought : undefined}>{renderMessage(item, index)}</View>
        )}
        initialNumToRender={12}
        maxToRenderPerBatch={12}
        windowSize={5}
        maintainVisibleContentPosition={stays}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          const hasLeft = offset.current > AWAY;
          if (hasLeft !== (left !== undefined))
            setLeft(hasLeft && newest ? keyOf(newest) : undefined);
        }}
        scrollEventThrottle={100}
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
          const again = () =>
            list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
          setTimeout(again, LAID_OUT);
        }}
        onStartReachedThreshold={1}
        onStartReached={() => {
          if (props.readNewer && !isMoving.current) loadNewer();
        }}
        onEndReachedThreshold={1}
        onEndReached={loadOlder}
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
            onPress={toNewest}
          >
            <Icon
              name={sortArrowIcons.downArrow}
              width={18}
              height={18}
              fillColor={palette.background}
            />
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
