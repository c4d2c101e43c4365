import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { useLoopingAnimation } from '../hooks/useLoopingAnimation';
import { palette } from '../theme/palette';

interface LightSweepProps {
  distance?: number;
  /** The style of the parent, whose rounded corners limit the light. */
  parentStyle?: StyleProp<ViewStyle>;
}

const band = ['rgba(255,255,255,0)', '#FFF', 'rgba(255,255,255,0)'] as const;

export function LightSweep({ distance = palette.screenWidth, parentStyle }: LightSweepProps) {
  const loop = useLoopingAnimation();
  if (useReducedMotion()) return null;

  const run = {
    animationName: { to: { transform: [{ translateX: distance }] } },
    animationDuration: 2000,
    animationTimingFunction: 'ease-in-out',
  } as const;
  const { borderRadius } = StyleSheet.flatten(parentStyle) ?? {};
  return (
    <View style={[styles.area, { borderRadius }]}>
      <Animated.View style={[styles.band, loop(run)]}>
        <LinearGradient
          colors={band}
          locations={[0.1, 0.5, 0.9]}
          start={[0, 0.4]}
          end={[1, 0.6]}
          style={styles.light}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  band: { width: 80, height: '100%', opacity: 0.5 },
  light: { flex: 1 },
});
