import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from './hooks/useLoopingAnimation';
import { SvgDrawing } from './SvgDrawing';
import { palette } from './theme/palette';

const svg = (path: string, colour: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" fill="none"><path d="${path}" stroke="${colour}" stroke-width="14" stroke-linecap="round"/></svg>`;

// From the dot outwards. Each arc is a quarter circle around the dot.
const waves = [
  'M100 148v.1',
  'M79 127a30 30 0 0 1 42 0',
  'M58 106a60 60 0 0 1 84 0',
  'M37 85a89 89 0 0 1 126 0',
].map((path) => svg(path, '#fff'));
const stroke = svg('M48 48l104 104', palette.yellow);

/** Lights up at `from` percent of the duration, and goes out when the loop restarts. */
const lightUp = (from: number) =>
  ({
    animationName: {
      '0%': { opacity: 0.3 },
      [`${from}%`]: { opacity: 0.3 },
      [`${from + 20}%`]: { opacity: 1 },
      '100%': { opacity: 1 },
    },
    animationDuration: 1600,
    animationTimingFunction: 'linear',
  }) as const;

export function NoConnection() {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.box}>
      {waves.map((wave, index) => (
        <Animated.View key={wave} style={[StyleSheet.absoluteFill, loop(lightUp(20 * index))]}>
          <SvgDrawing svg={wave} width={200} height={200} />
        </Animated.View>
      ))}
      <View style={StyleSheet.absoluteFill}>
        <SvgDrawing svg={stroke} width={200} height={200} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: 200, height: 200 } });
