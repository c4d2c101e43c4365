import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { burstAnimation, tickAnimation } from '../../../ui/animations/successAnimations';
import { LiveRegion } from '../../../ui/LiveRegion';
import { FullScreenModal } from '../../../ui/overlays/FullScreenModal';
import { TextView } from '../../../ui/TextView';

interface SuccessOverlayProps {
  title: string;
  description: string;
  /** Called after three seconds. */
  onEnd: () => void;
}

const DURATION = 3000;

export function SuccessOverlay({ title, description, onEnd }: SuccessOverlayProps) {
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), DURATION);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FullScreenModal>
      <LiveRegion style={styles.page}>
        <View style={styles.tick}>
          <View style={styles.burst}>
            <LottieLoader source={burstAnimation} />
          </View>
          <LottieLoader source={tickAnimation} />
        </View>
        <TextView h1 fontSize={28} align="center">
          {title}
        </TextView>
        <TextView fontSize={16} opacity={0.8} align="center" mt={8}>
          {description}
        </TextView>
      </LiveRegion>
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    overflow: 'hidden',
  },
  tick: { width: 300, height: 300 },
  burst: { position: 'absolute', top: -150, left: -150, width: 600, height: 600 },
});
