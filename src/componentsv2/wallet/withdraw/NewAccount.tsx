import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { Delayed } from '../../../ui/layout/Delayed';
import { palette } from '../../../ui/theme/palette';
import { confettiAnimation } from '../deposit/confettiAnimation';
import type { AccountKind } from './withdrawal';

/** In points and ms. */
const slides = {
  upi: { distance: 200, duration: 400 },
  bank: { distance: palette.screenWidth, duration: 1000 },
};

interface NewAccountProps {
  kind: AccountKind;
  onCelebrationEnd: () => void;
  children: ReactNode;
}

/** Slides in a newly added account, then shows confetti. */
export function NewAccount({ kind, onCelebrationEnd, children }: NewAccountProps) {
  const { distance, duration } = slides[kind];
  if (useReducedMotion()) return children;
  return (
    <Animated.View
      style={{
        animationName: { from: { transform: [{ translateX: -distance }] } },
        animationDuration: duration,
        animationTimingFunction: 'ease-out',
      }}
    >
      {children}
      <Delayed waitBeforeShow={duration}>
        <View style={styles.confetti}>
          <LottieLoader source={confettiAnimation} onFinish={onCelebrationEnd} />
        </View>
      </Delayed>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  confetti: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
