/*
 * Draws a pressable bar with the coach's avatar, the time and a short form of one pinned message.
 * It gets the message from its parent and hands each press back through `onPress`, so it neither
 * loads nor scrolls by itself.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../../api/chat/messages';
import { TextView } from '../../../../ui/TextView';
import { chatColours } from '../../../chat/message/chatColours';
import { ChatTime } from '../../../chat/message/ChatTime';
import { CoachAvatar } from './CoachFeedRow';

interface PinnedMessageBarProps {
  message: ChatMessage;
  /** Scrolls to the message. */
  onPress: () => void;
}

/**
 * The name and avatar are fixed and not read from `message`, so the bar looks the same whoever
 * sent it.
 */
export const PinnedMessageBar = ({ message, onPress }: PinnedMessageBarProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.bar}>
    <CoachAvatar />
    <View style={styles.words}>
      <View style={styles.line}>
        <TextView extraSmallBold style={styles.name}>
          Mentoro
        </TextView>
        <TextView fontSize={10}>
          <ChatTime at={message.createdAt} earlier="MMM Do YY, h:mma" />
        </TextView>
        <TextView fontSize={10} style={styles.pinned}>
          📌 Pinned
        </TextView>
      </View>
      <TextView extraSmall truncate2>
        {message.content}
      </TextView>
    </View>
  </Pressable>
);

/**
 * `minWidth: 0` lets the text column become narrower than its content, so a long message is cut
 * off instead of widening the bar.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 12,
    backgroundColor: chatColours.coach,
  },
  words: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { color: chatColours.coachName },
  pinned: { marginLeft: 'auto' },
});
