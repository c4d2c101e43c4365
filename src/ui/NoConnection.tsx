import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { Drawing } from './Drawing';
import { palette } from './palette';

const svg = (path: string, colour: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" fill="none"><path d="${path}" stroke="${colour}" stroke-width="14" stroke-linecap="round"/></svg>`;

// From the dot outwards, each a quarter of a circle around it.
const waves = [
  'M100 148v.1',
  'M79 127a30 30 0 0 1 42 0',
  'M58 106a60 60 0 0 1 84 0',
  'M37 85a89 89 0 0 1 126 0',
].map((path) => svg(path, '#fff'));
const stroke = svg('M48 48l104 104', palette.yellow);

/** A phone that calls and calls, and gets no answer. */
export function NoConnection() {
  const time = useSharedValue(0);
  useEffect(() => {
    time.set(withRepeat(withTiming(1, { duration: 1600, easing: Easing.linear }), -1));
  }, [time]);

  return (
    <View style={styles.box}>
      {waves.map((wave, index) => (
        <Wave key={wave} svg={wave} time={time} from={index * 0.2} />
      ))}
      <View style={StyleSheet.absoluteFill}>
        <Drawing svg={stroke} width={200} height={200} />
      </View>
    </View>
  );
}

interface WaveProps {
  svg: string;
  time: SharedValue<number>;
  /** The part of the loop after which it lights up. */
  from: number;
}

function Wave({ svg: wave, time, from }: WaveProps) {
  const lit = useAnimatedStyle(() => ({
    opacity: interpolate(time.value, [from, from + 0.2], [0.3, 1], 'clamp'),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, lit]}>
      <Drawing svg={wave} width={200} height={200} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { width: 200, height: 200 } });
