import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '../../../ui/Icon';
import { icons } from '../../../ui/icons';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';
import { useLoopingAnimation } from '../../../ui/useLoopingAnimation';

interface DownloadOverlayProps {
  /** Empty when nothing is on its way. */
  text: string;
  canCancel: boolean;
  onCancel: () => void;
}

/** Lies over the page while a meme's picture comes, if that takes a moment. */
export function DownloadOverlay({ text, canCancel, onCancel }: DownloadOverlayProps) {
  const isDownloading = text !== '';
  const [isSlow, setSlow] = useState(false);
  const loop = useLoopingAnimation();
  useEffect(() => {
    const timer = setTimeout(() => setSlow(isDownloading), isDownloading ? 200 : 0);
    return () => clearTimeout(timer);
  }, [isDownloading]);

  return (
    <Sheet isOpen={isDownloading && isSlow} onClose={onCancel} noHandle noDragging noOutsideTap>
      <View style={styles.column}>
        <Animated.View style={[styles.arrow, loop(bounceAnimation)]}>
          <Icon name={icons.download} width={48} height={48} />
        </Animated.View>
        <TextView h3 align="center" accessibilityLiveRegion="polite">
          {text}
        </TextView>
        <View style={styles.way}>
          {canCancel && (
            <Pressable accessibilityRole="button" onPress={onCancel} style={styles.cancel}>
              <TextView underline>Cancel</TextView>
            </Pressable>
          )}
        </View>
      </View>
    </Sheet>
  );
}

const bounceAnimation = {
  animationName: { to: { transform: [{ translateY: 10 }] } },
  animationDuration: 400,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  column: { alignItems: 'center', padding: 24, paddingBottom: 12 },
  arrow: { height: 64 },
  // Stays when there is nothing left to cancel, so that the sheet keeps its height.
  way: { height: 48, marginTop: 8 },
  cancel: { height: 48, justifyContent: 'center', paddingHorizontal: 24 },
});
