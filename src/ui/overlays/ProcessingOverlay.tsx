import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { LiveRegion } from '../LiveRegion';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { Backdrop } from './Backdrop';

interface ProcessingOverlayProps {
  body?: string;
  /** The following texts, which replace each other every few seconds. */
  laterTexts?: readonly string[];
  /** Without it, the back button does nothing. */
  onBack?: () => void;
}

const defaultTexts = [
  " It won't take too long",
  " We're still processing your request! Please wait",
  ' This is taking longer than usual. Please wait',
];
const TEXT_DURATION = 5000;
const FADE_DURATION = 500;
const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDuration: FADE_DURATION,
} as const;
const fadeOut = {
  animationName: { from: { opacity: 1 } },
  animationDuration: FADE_DURATION,
} as const;

/** Blocks the app during a payment or a location check. */
export function ProcessingOverlay({
  body = 'waiting for confirmation',
  laterTexts = defaultTexts,
  onBack,
}: ProcessingOverlayProps) {
  const [step, setStep] = useState(0);
  const isReducedMotion = useReducedMotion();

  useEffect(() => {
    if (step === laterTexts.length) return;
    const timer = setTimeout(
      () => setStep(step + 1),
      step === 0 ? TEXT_DURATION : FADE_DURATION + TEXT_DURATION,
    );
    return () => clearTimeout(timer);
  }, [step, laterTexts.length]);

  return (
    <Backdrop onBack={onBack} style={styles.veil}>
      <View accessibilityRole="progressbar" style={styles.card}>
        <ActivityIndicator size={100} color="#00ff00" />
        <LiveRegion style={styles.texts}>
          {/* Hidden texts stay mounted: an exit animation would outlast the overlay. */}
          {[body, ...laterTexts].slice(0, step + 1).map((text, index) => {
            const isOver = index < step;
            return (
              <Animated.View
                key={text}
                aria-hidden={isOver}
                style={[
                  styles.text,
                  isOver && styles.over,
                  !isReducedMotion && (isOver ? fadeOut : index > 0 && fadeIn),
                ]}
              >
                <TextView h3 align="center">
                  {text}
                </TextView>
              </Animated.View>
            );
          })}
        </LiveRegion>
      </View>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { paddingHorizontal: 48 },
  card: {
    alignItems: 'center',
    gap: 16,
    paddingVertical: 32,
    paddingHorizontal: 20,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: palette.hairline,
    backgroundColor: palette.background,
  },
  // Room for the longest text, so that the card doesn't grow.
  texts: { width: '100%', height: 66 },
  text: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  over: { opacity: 0 },
});
