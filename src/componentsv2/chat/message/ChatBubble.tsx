import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, Vibration, View } from 'react-native';

import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { Gif } from '../gifs/Gif';
import { countReactions } from '../reactions/countReactions';
import { chatColours } from './chatColours';
import type { ChatMessageItemProps } from './ChatMessageItem';
import { ChatTime } from './ChatTime';
import { getGif, getSender } from './messages';
import { SwipeRight } from './SwipeRight';

type ChatBubbleProps = ChatMessageItemProps & { isOwn: boolean };

/**
 * A swipe to the right replies. A tap or a long press replies to the user's own messages, and opens
 * `MessageActionModal` for others.
 */
export function ChatBubble(props: ChatBubbleProps) {
  const { message, isOwn, host } = props;
  const { reactions } = message;
  const gif = getGif(message);
  const isSending = 'isSending' in message;
  const swipe = useSwipe(isOwn ? 0.1 : 0.14, () => !isSending && host.onReply(message));
  return (
    <View style={[styles.place, !!reactions?.length && styles.withReactions]}>
      <Animated.View style={[styles.hint, { opacity: swipe.hintOpacity }]}>
        <Image source={require('../../../imagesv2/chat/reply.svg')} style={styles.arrow} />
      </Animated.View>
      <SwipeRight {...swipe.handlers}>
        <Animated.View style={swipe.style}>
          <Pressable
            accessibilityRole="button"
            disabled={isSending}
            delayLongPress={300}
            onPress={() => host.onTap(message)}
            onLongPress={() => {
              Vibration.vibrate(100);
              host.onTap(message);
            }}
            style={[
              styles.bubble,
              isOwn ? styles.own : styles.rival,
              !!reactions?.length && styles.roomy,
            ]}
          >
            {!isOwn && (
              <TextView smallBold truncate style={styles.name}>
                {getSender(message).teamName}
              </TextView>
            )}
            <RepliedMessage {...props} />
            {gif?.url ? (
              <Gif url={gif.url} />
            ) : (
              // No real message is longer. One with thousands of line breaks would hide the others.
              <TextView small numberOfLines={100}>
                {gif ? 'GIF' : message.content}
              </TextView>
            )}
            <View style={styles.foot}>
              <TextView fontSize={10} opacity={0.8}>
                <ChatTime at={message.createdAt} />
              </TextView>
              {isSending && (
                <Image
                  accessibilityLabel="Sending"
                  source={require('../../../imagesv2/chat/clock.svg')}
                  style={styles.clock}
                />
              )}
            </View>
          </Pressable>
          {isOwn && !isSending && (
            <IconButton
              accessibilityLabel="More"
              width={24}
              height={24}
              style={[styles.more, !!reactions?.length && styles.higher]}
              onPress={() => host.onMore(message)}
            >
              <Icon name={icons.more} width={16} height={16} />
            </IconButton>
          )}
          <Reactions {...props} />
        </Animated.View>
      </SwipeRight>
    </View>
  );
}

/**
 * Moves the bubble with the finger. Calls `onSwipe` if it was pulled further than `minShare` of the
 * screen's width.
 */
function useSwipe(minShare: number, onSwipe: () => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const useNativeDriver = Platform.OS !== 'web';
  const handlers = {
    onMove: (distance: number) => offset.setValue(Math.min(Math.max(distance, 0), 100)),
    onRelease(distance: number) {
      Animated.spring(offset, { toValue: 0, friction: 5, useNativeDriver }).start();
      if (distance > minShare * palette.windowWidth) onSwipe();
    },
  };
  const hintOpacity = offset.interpolate({
    inputRange: [0, 40],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return { handlers, hintOpacity, style: { transform: [{ translateX: offset }] } };
}

function RepliedMessage({ message, isOwn, host }: ChatBubbleProps) {
  const { replyTo, replyMessage: replied } = message;
  if (!replyTo || !replied) return null;
  const gif = getGif(replied);
  const isUser = replied.senderId === host.userId;
  return (
    <View style={[styles.answered, isOwn ? styles.rivalColour : styles.ownColour]}>
      <View style={styles.words}>
        <TextView extraSmallBold truncate style={isUser ? styles.you : styles.name}>
          {isUser ? 'You' : replied.teamName}
        </TextView>
        <TextView extraSmall truncate3>
          {gif ? 'GIF' : replied.content}
        </TextView>
      </View>
      {gif?.still && <Image source={gif.still} style={styles.still} />}
    </View>
  );
}

function Reactions({ message, isOwn, catalogue, host }: ChatBubbleProps) {
  const { reactions } = message;
  if (!reactions?.length) return null;
  const count = reactions.length > 10 ? '+10' : reactions.length;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Reactions: ${count}`}
      hitSlop={10}
      onPress={() => host.onReactionsPress(message)}
      style={[styles.reactions, isOwn ? styles.atStart : styles.atEnd]}
    >
      {countReactions(reactions)
        .slice(0, 3)
        .map(([id]) => (
          <Reaction key={id} entry={catalogue[id - 1]} />
        ))}
      <TextView extraSmallBold style={styles.count}>
        {count}
      </TextView>
    </Pressable>
  );
}

const Reaction = ({ entry }: { entry?: ReactionCatalogueEntry }) =>
  entry && <Image source={entry.url} style={styles.reaction} />;

const styles = StyleSheet.create({
  place: { minWidth: 170, maxWidth: '65%' },
  withReactions: { marginBottom: 12 },
  bubble: { gap: 4, padding: 10, paddingBottom: 8, borderRadius: 16 },
  roomy: { paddingBottom: 16 },
  own: { borderBottomRightRadius: 0, backgroundColor: chatColours.own },
  rival: { borderBottomLeftRadius: 0, backgroundColor: chatColours.rival },
  ownColour: { backgroundColor: chatColours.own },
  rivalColour: { backgroundColor: chatColours.rival },
  name: { color: chatColours.name, textTransform: 'capitalize' },
  you: { color: palette.secondary },
  answered: { flexDirection: 'row', gap: 8, padding: 8, borderRadius: 8 },
  words: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  still: { width: 50, height: 50, borderRadius: 4 },
  foot: { flexDirection: 'row', alignItems: 'center' },
  clock: { width: 12, height: 12, marginLeft: 'auto', opacity: 0.8 },
  more: { position: 'absolute', right: 8, bottom: 3, transform: [{ rotate: '90deg' }] },
  higher: { bottom: 11 },
  hint: {
    position: 'absolute',
    left: 4,
    top: '50%',
    width: 30,
    height: 30,
    marginTop: -15,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
  arrow: { width: 18, height: 18 },
  reactions: {
    position: 'absolute',
    bottom: -12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: '#fff',
  },
  atStart: { left: 8 },
  atEnd: { right: 8 },
  reaction: { width: 14, height: 14 },
  count: { color: palette.ink },
});
