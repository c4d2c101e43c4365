/*
 * Shows the message that is being replied to in a bar that slides up, with a button that hands
 * closing to the parent through `onClose`. The same `getGif` result picks both the text and the
 * still image, while `isOwn` picks the name, its colour and the background. The bar keeps no state
 * of its own, so it stays until the parent stops rendering it.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { ChatMessage } from '../../../api/chat/messages';
import { useSlideUp } from '../../../ui/hooks/useSlideUp';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { chatColours } from './chatColours';
import { getGif, getSender } from './messages';

interface ReplyMessageBarProps {
  message: ChatMessage;
  isOwn: boolean;
  onClose: () => void;
}

export function ReplyMessageBar({ message, isOwn, onClose }: ReplyMessageBarProps) {
  // Undefined for anything but a GIF message. A GIF with a rejected URL still gives an object,
  // only with undefined URLs, so the bar then says "GIF" without an image.
  const gif = getGif(message);
  const slide = useSlideUp(palette.windowHeight, 800);
  return (
    <Animated.View style={[styles.bar, isOwn && styles.own, slide]}>
      <View style={styles.words}>
        <TextView smallBold truncate style={isOwn ? styles.you : styles.name}>
          {isOwn ? 'You' : getSender(message).teamName}
        </TextView>
        <TextView small truncate3>
          {gif ? 'GIF' : message.content}
        </TextView>
      </View>
      {gif?.still && <Image source={gif.still} style={styles.still} />}
      <IconButton accessibilityLabel="Close" width={44} height={44} onPress={onClose}>
        <Icon name={icons.close} width={20} height={20} />
      </IconButton>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingLeft: 16,
    backgroundColor: chatColours.rival,
  },
  own: { backgroundColor: chatColours.own },
  words: { flex: 1, minWidth: 0 },
  name: { color: chatColours.name, textTransform: 'capitalize' },
  you: { color: palette.secondary },
  still: { width: 60, height: 60, borderRadius: 8 },
});
