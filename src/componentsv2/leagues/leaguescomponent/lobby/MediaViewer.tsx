/*
 * Lays one post's media over a backdrop, with a round close button below it. A video takes
 * precedence, and the image is used only when `getPostVideo` returns nothing. The viewer keeps no
 * state: the button and the backdrop's back action both call `onClose`, and the parent decides
 * what happens then.
 */
import { StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../../api/chat/messages';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { Backdrop } from '../../../../ui/overlays/Backdrop';
import { LargeImage } from '../../../../ui/overlays/LargeImage';
import { ScreenVideo } from '../../../../ui/ScreenVideo';
import { icons } from '../../../../ui/theme/icons';
import { palette } from '../../../../ui/theme/palette';
import { getPostImage, getPostVideo } from './feed';

interface MediaViewerProps {
  message: ChatMessage;
  onClose: () => void;
}

/** Shows the image or video of a post on the full screen. */
export function MediaViewer({ message, onClose }: MediaViewerProps) {
  // A post can have both kinds of media. With a picture URL in `chatId` and a video URL in
  // `replyTo`, only the video is shown.
  const video = getPostVideo(message);
  return (
    <Backdrop onBack={onClose}>
      <View style={styles.column}>
        {video ? (
          <ScreenVideo source={video} fit="contain" style={styles.video} />
        ) : (
          <LargeImage src={getPostImage(message)} style={styles.picture} />
        )}
        <IconButton
          accessibilityLabel="Close"
          width={44}
          height={44}
          bgColor="#fff"
          style={styles.close}
          onPress={onClose}
        >
          <Icon name={icons.close} width={18} height={18} fillColor={palette.background} />
        </IconButton>
      </View>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 20 },
  video: { width: '100%', aspectRatio: 4 / 3 },
  picture: { width: '100%', aspectRatio: 1 },
  close: { borderRadius: 22 },
});
