/*
 * Draws a post of the coach as an avatar beside a bubble with name, picture, text and time. The
 * bubble has two press targets: the post as a whole and, over it, the picture. The picture's
 * button is a sibling of the post's button, not a child, and an empty box inside the post reserves
 * the space that it covers. The styles have to keep the two aligned.
 */
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../../api/chat/messages';
import { TextView } from '../../../../ui/TextView';
import { TitledImage } from '../../../../ui/TitledImage';
import { chatColours } from '../../../chat/message/chatColours';
import { ChatTime } from '../../../chat/message/ChatTime';
import { messageRowStyle } from '../../../chat/message/messageRowStyle';
import { getPostImage } from './feed';

interface CoachFeedRowProps {
  message: ChatMessage;
  onPress: () => void;
  /**
   * Called instead of `onPress` when the tap lands on the picture, which lies on top of the post.
   */
  onPicturePress: () => void;
}

/** A post of the coach in the lobby's feed. */
export const CoachFeedRow = (props: CoachFeedRowProps) => (
  <View style={messageRowStyle}>
    <CoachAvatar />
    <CoachFeedBubble {...props} />
  </View>
);

/**
 * Also used by the lobby's drawer, for a preview without a sender.
 */
export const CoachAvatar = () => (
  <Image source={require('../../../../imagesv2/chat/coach.svg')} style={styles.coach} />
);

/**
 * The reserved box and the picture's button depend on the same `picture`, so they appear together
 * or not at all. The button comes last and therefore lies above the post and takes the touches
 * there.
 */
function CoachFeedBubble({ message, onPress, onPicturePress }: CoachFeedRowProps) {
  const { content, createdAt } = message;
  // The `!!` in the conditions below turns an empty string into false, because a bare string
  // outside a text element is an error in React Native.
  const picture = getPostImage(message);
  return (
    <View style={styles.bubble}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.post, pressed && styles.held]}
      >
        <TextView extraSmallBold style={styles.name}>
          Mentoro
        </TextView>
        {!!picture && <View style={styles.picture} />}
        {!!content && <TextView small>{content}</TextView>}
        <TextView fontSize={10} opacity={0.8}>
          <ChatTime at={createdAt} />
        </TextView>
      </Pressable>
      {!!picture && (
        <Pressable
          accessibilityRole="imagebutton"
          accessibilityLabel="Show picture"
          onPress={onPicturePress}
          style={styles.shown}
        >
          <TitledImage
            source={picture}
            title="Show picture"
            priority="high"
            style={[styles.picture, styles.full]}
          />
        </Pressable>
      )}
    </View>
  );
}

/**
 * Shared by the name's line height and the position of the picture's button. If only one of them
 * changed, the picture would no longer cover its reserved box.
 */
const NAME_HEIGHT = 16;

/**
 * `shown` starts at 10 (padding) + 16 (name) + 4 (gap) = 30 points, just where the reserved box
 * begins, and its sides repeat the padding of 10. A picture 200 wide is about 133 high (200 /
 * 1.5). `full` drops the minimum width, since the button already sets the width.
 */
const styles = StyleSheet.create({
  coach: { width: 40, height: 40 },
  bubble: { minWidth: 170, maxWidth: '65%' },
  post: {
    gap: 4,
    padding: 10,
    borderRadius: 16,
    borderBottomLeftRadius: 0,
    backgroundColor: chatColours.coach,
  },
  held: { opacity: 0.5 },
  name: { lineHeight: NAME_HEIGHT, color: chatColours.coachName },
  picture: { width: '100%', minWidth: 200, maxHeight: 160, aspectRatio: 1.5, borderRadius: 8 },
  full: { minWidth: 0 },
  shown: { position: 'absolute', top: 10 + NAME_HEIGHT + 4, left: 10, right: 10 },
});
