/*
 * Draws a message as a bubble, with the answered message above its content and the reactions
 * below. A tap, a long press and a swipe all end in `onChoose`, so the parent decides what
 * follows. The user's own messages are aligned to the right and have neither face nor name. The
 * component is memoized, which only saves work if the parent passes the same message, catalogue
 * and callbacks again.
 */
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  Vibration,
  View,
} from 'react-native';

import type { ChatMessage } from '../../api/chat/messages';
import type { ReactionCatalogueEntry } from '../../core/records/social';
import { Face } from '../../ui/Face';
import { palette } from '../../ui/palette';
import { TextView } from '../../ui/TextView';
import { gifOf, senderOf, timeOf } from './messages';

interface ChatMessageItemProps {
  message: ChatMessage;
  /** The user's own. */
  isOwn: boolean;
  userId: number;
  /**
   * Looked up by position: the reaction with id 1 is the first entry, so the order must follow the
   * ids.
   */
  catalogue: readonly ReactionCatalogueEntry[];
  /** Tapped, held, or swiped to the right. */
  onChoose: (message: ChatMessage) => void;
  onFacePress: (message: ChatMessage) => void;
}

/** One message of a chat. */
export const ChatMessageItem = memo((props: ChatMessageItemProps) => {
  const { message, isOwn, onChoose } = props;
  const { teamName, profilePicture } = senderOf(message);
  // If there is a GIF, it is shown instead of the content.
  const gif = gifOf(message);
  // The share of the window width that a swipe must exceed. In a window 400 wide, that is 40 for
  // the user's own messages and 56 for others.
  const swipe = useSwipe(isOwn ? 0.1 : 0.14, () => onChoose(message));
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      {!isOwn && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Profile of ${teamName}`}
          hitSlop={8}
          onPress={() => props.onFacePress(message)}
        >
          <Face sm src={profilePicture} />
        </Pressable>
      )}
      <Animated.View {...swipe.handlers} style={[styles.held, swipe.style]}>
        <Pressable
          accessibilityRole="button"
          delayLongPress={300}
          onPress={() => onChoose(message)}
          onLongPress={() => {
            // Confirms that the press was held long enough, as the finger may still be down.
            Vibration.vibrate(100);
            onChoose(message);
          }}
          style={[styles.bubble, isOwn ? styles.own : styles.rival]}
        >
          {!isOwn && (
            <TextView smallBold truncate style={styles.name}>
              {teamName}
            </TextView>
          )}
          <Answered {...props} />
          {gif ? (
            <Image source={gif.url} contentFit="contain" style={styles.gif} />
          ) : (
            <TextView small>{message.content}</TextView>
          )}
          <TextView fontSize={10} opacity={0.8}>
            {timeOf(message)}
          </TextView>
        </Pressable>
        <Reactions {...props} />
      </Animated.View>
    </View>
  );
});

/** Follows the finger to the right and springs back. */
function useSwipe(share: number, onSwipe: () => void) {
  const { width } = useWindowDimensions();
  // Kept in state so that the same value survives renders. A new one would make the bubble jump
  // back to its place.
  const [offset] = useState(() => new Animated.Value(0));
  // Also runs when another responder takes over the gesture, or the bubble would stay where the
  // finger left it.
  const back = () => Animated.spring(offset, { toValue: 0, useNativeDriver: true }).start();
  const { panHandlers: handlers } = PanResponder.create({
    // Claims only gestures that are clearly horizontal, so that taps and vertical scrolling still
    // work. Moving 20 to the right and 9 down is a swipe; with 10 down it is not, since 20 is not
    // more than twice 10.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dx > 8 && dx > 2 * Math.abs(dy),
    // The bubble never moves to the left of its place, nor more than 100 to the right.
    onPanResponderMove: (_, { dx }) => offset.setValue(Math.min(Math.max(dx, 0), 100)),
    onPanResponderRelease: (_, { dx }) => {
      back();
      // Compares the distance of the finger, not the limited offset. In a window 1000 wide, 140 is
      // needed for a rival's message, which the offset could not reach.
      if (dx > share * width) onSwipe();
    },
    onPanResponderTerminate: back,
  });
  return { handlers, style: { transform: [{ translateX: offset }] } };
}

/** The message that this one answers. */
function Answered({ message, isOwn, userId }: ChatMessageItemProps) {
  const { replyTo, replyMessage: answered } = message;
  // An id alone is not enough: without the answered message itself, there is nothing to quote.
  if (!replyTo || !answered) return null;
  const gif = gifOf(answered);
  const isUser = answered.senderId === userId;
  // The quote has the background of the opposite kind of bubble, so that it stands out, whoever
  // wrote the answered message.
  return (
    <View style={[styles.answered, isOwn ? styles.rivalColour : styles.ownColour]}>
      <View style={styles.words}>
        <TextView extraSmallBold truncate style={isUser ? styles.you : styles.name}>
          {isUser ? 'You' : answered.teamName}
        </TextView>
        <TextView extraSmall truncate3>
          {gif ? 'GIF' : answered.content}
        </TextView>
      </View>
      {gif && <Image source={gif.still} style={styles.still} />}
    </View>
  );
}

/** The three most frequent reactions, and how many there are. */
function Reactions({ message: { reactions }, isOwn, catalogue }: ChatMessageItemProps) {
  // Without reactions there is no badge. Otherwise its number counts all of them, not just the
  // three kinds shown: 10 appears as "10", and 11 or more as "+10".
  if (!reactions?.length) return null;
  const counts = new Map<number, number>();
  for (const { reactionId } of reactions) counts.set(reactionId, (counts.get(reactionId) ?? 0) + 1);
  // The highest count comes first, and the lower id wins a tie, so the order does not depend on
  // who reacted first. The ids 3, 2, 3, 1 give 3, 1, 2.
  const most = [...counts].sort(([a, few], [b, many]) => many - few || a - b).slice(0, 3);
  return (
    <View style={[styles.reactions, !isOwn && styles.atEnd]}>
      {most.map(([id]) => (
        <Image key={id} source={catalogue[id - 1]?.url} style={styles.reaction} />
      ))}
      <TextView extraSmallBold style={styles.count}>
        {reactions.length > 10 ? '+10' : reactions.length}
      </TextView>
    </View>
  );
}

/**
 * The negative margin lets the reactions overlap the lower edge of the bubble.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 7, padding: 10 },
  ownRow: { justifyContent: 'flex-end' },
  held: { minWidth: 170, maxWidth: '65%' },
  bubble: { gap: 4, padding: 10, borderRadius: 16 },
  own: { borderBottomRightRadius: 0, backgroundColor: '#243156' },
  rival: { borderBottomLeftRadius: 0, backgroundColor: '#5956D6' },
  ownColour: { backgroundColor: '#243156' },
  rivalColour: { backgroundColor: '#5956D6' },
  name: { color: '#F2C127', textTransform: 'capitalize' },
  you: { color: palette.secondary },
  gif: { width: '100%', minWidth: 180, height: 120 },
  answered: { flexDirection: 'row', gap: 8, padding: 8, borderRadius: 8 },
  words: { flex: 1, minWidth: 0 },
  still: { width: 50, height: 50, borderRadius: 4 },
  reactions: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    marginTop: -8,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: '#fff',
  },
  atEnd: { alignSelf: 'flex-end' },
  reaction: { width: 14, height: 14 },
  count: { color: palette.ink },
});
