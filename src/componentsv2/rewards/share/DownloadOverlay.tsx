import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useDelayedTrue } from '../../../ui/hooks/useDelayedTrue';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { Icon } from '../../../ui/Icon';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';

interface DownloadOverlayProps {
  /** Empty if no download is in progress. */
  text: string;
  canCancel: boolean;
  onCancel: () => void;
}

/** Shows the progress of a download that takes longer than 200 ms. */
export function DownloadOverlay({ text, canCancel, onCancel }: DownloadOverlayProps) {
  const isDownloading = text !== '';
  const isSlow = useDelayedTrue(isDownloading, 200);
  const loop = useLoopingAnimation();

  return (
    <Sheet isOpen={isSlow} onClose={onCancel} noHandle noDragging noOutsideTap>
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
  // Keeps its height without the button, so that the sheet does not resize.
  way: { height: 48, marginTop: 8 },
  cancel: { height: 48, justifyContent: 'center', paddingHorizontal: 24 },
});
