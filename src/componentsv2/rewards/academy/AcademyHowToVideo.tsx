/*
 * Plays the how-to video in a modal over the screen. The player is mounted only while `visible` is
 * true, so each showing starts with a new animation and a new video. One animated value drives
 * both the fading veil and the player that slides up from below. The end of the video, the close
 * button and the modal's back action all lead to the same callback, the first after a short delay.
 */
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Easing, Platform, StyleSheet, View } from 'react-native';

import { servers } from '../../../core/config';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { useInsets } from '../../../ui/hooks/useInsets';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { ScreenVideo } from '../../../ui/ScreenVideo';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface AcademyHowToVideoProps {
  visible: boolean;
  /** Called when the video has ended or the user closes it. */
  cancelAction: () => void;
}

const videoUrl = `${servers.productionFiles.url}/academy/academy_howto.mp4`;
const SLIDE_DURATION = 600;
const CLOSE_DELAY = 200;
/**
 * Leaves 8 on each side. A window 360 wide gives a player of 344 by 193.5 at 16:9.
 */
const width = palette.windowWidth - 16;

export const AcademyHowToVideo = ({ visible, cancelAction }: AcademyHowToVideoProps) =>
  visible && <Player onClose={cancelAction} />;

function Player({ onClose }: { onClose: () => void }) {
  const { top } = useInsets();
  // The initialiser function runs on the first render only, so later renders keep the same value
  // and don't restart the slide.
  const [progress] = useState(() => new Animated.Value(0));
  // Set once the video has ended. A ref is enough, since nothing on the screen depends on it.
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    // With reduced motion the duration is 0, so the player is in place at once. The native driver
    // can run this because only opacity and a transform are animated; the web goes without it.
    Animated.timing(progress, {
      toValue: 1,
      duration: prefersReducedMotion() ? 0 : SLIDE_DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
    // Closing by hand during the delay unmounts the player. Without this the timer would still
    // fire and call `onClose` a second time, and the caller's close handler also navigates.
    return () => clearTimeout(closeTimer.current);
  }, [progress]);
  // Turns progress into distance from the resting place: on a screen 800 high, 0 gives 800, 0.5
  // gives 400 and 1 gives 0.
  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [palette.screenHeight, 0],
  });

  return (
    <ScreenModal onBack={onClose}>
      <Animated.View style={[styles.veil, { opacity: progress }]} />
      <View style={styles.full}>
        <Animated.View style={[styles.player, { transform: [{ translateY }] }]}>
          <Image
            source={require('../../../imagesv2/rewards/academy.svg')}
            style={styles.thumbnail}
          />
          <ActivityIndicator size="large" color="#fff" style={StyleSheet.absoluteFill} />
          <ScreenVideo
            source={videoUrl}
            fit="contain"
            onEnd={() => {
              closeTimer.current = setTimeout(onClose, CLOSE_DELAY);
            }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <IconButton
          accessibilityLabel="Close"
          width={30}
          height={30}
          bgColor="#fff"
          onPress={onClose}
          style={[styles.close, { top: top + 20 }]}
        >
          <Icon name={icons.close} width={16} height={16} fillColor="#000" />
        </IconButton>
      </View>
    </ScreenModal>
  );
}

/**
 * The thumbnail and the spinner lie beneath the video in drawing order, so they are seen only
 * until it covers them. `overflow: 'hidden'` cuts all the layers to the rounded corners.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  full: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  player: {
    width,
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.background,
  },
  // Smaller than every video, which covers it.
  thumbnail: { width: 96, height: 72 },
  close: { position: 'absolute', right: 20, borderRadius: 15 },
});
