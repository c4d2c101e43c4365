import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { LoopingView } from '../../../../ui/animations/LoopingView';

interface FaintLightSweepProps {
  /** `to` is the end position in points from the left edge, `duration` is in ms. */
  to: number;
  duration: number;
}

const lightColors = [
  'rgba(255,255,255,0)',
  'rgba(255,255,255,0.25)',
  'rgba(255,255,255,0)',
] as const;

/** A faint light that moves across its parent in a loop. */
export function FaintLightSweep({ to, duration }: FaintLightSweepProps) {
  if (useReducedMotion()) return null;
  return (
    <LoopingView duration={duration} translateX={[-80, to]} style={styles.band}>
      <LinearGradient colors={lightColors} start={[0, 0.4]} end={[1, 0.6]} style={styles.light} />
    </LoopingView>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 80, pointerEvents: 'none' },
  light: { flex: 1 },
});
