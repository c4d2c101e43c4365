import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { palette } from './palette';
import { TextView } from './TextView';
import { Veil } from './Veil';

interface ProcessingOverlayProps {
  /** What it says at first. */
  body?: string;
}

const laterTexts = [
  " It won't take too long",
  " We're still processing your request! Please wait",
  ' Something went wrong! Please close and restart the app',
];
const PAUSE = 5000;
const FADE = 500;

/** Holds the user while money or his place is looked after. Its owner takes it away. */
export function ProcessingOverlay({ body = 'waiting for confirmation' }: ProcessingOverlayProps) {
  const [step, setStep] = useState(0);

  useEffect(() => {
    if (step === laterTexts.length) return;
    const timer = setTimeout(() => setStep(step + 1), step === 0 ? PAUSE : FADE + PAUSE);
    return () => clearTimeout(timer);
  }, [step]);

  return (
    <Veil style={styles.veil}>
      <View accessibilityRole="progressbar" style={styles.card}>
        <ActivityIndicator size={100} color="#00ff00" />
        <View accessibilityLiveRegion="polite" style={styles.texts}>
          <Animated.View
            key={step}
            entering={step ? FadeIn.duration(FADE) : undefined}
            exiting={FadeOut.duration(FADE)}
            style={styles.text}
          >
            <TextView h3 align="center">
              {laterTexts[step - 1] ?? body}
            </TextView>
          </Animated.View>
        </View>
      </View>
    </Veil>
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
  // Room for the longest text, so that the card never grows.
  texts: { width: '100%', height: 66 },
  text: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
