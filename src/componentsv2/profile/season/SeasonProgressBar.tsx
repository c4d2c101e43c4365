import { useEffect, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

export const barWidth = 40;

export function SeasonProgressBar({ progress }: { progress: number }) {
  const [height, setHeight] = useState(0);
  const isReducedMotion = useReducedMotion();
  const filled = useSharedValue(0);
  const fill = useAnimatedStyle(() => ({ height: filled.value }));
  const target = (height * Math.min(Math.max(progress, 0), 100)) / 100;
  useEffect(() => {
    filled.set(isReducedMotion ? target : withDelay(40, withTiming(target, { duration: 3250 })));
  }, [filled, target, isReducedMotion]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return (
    <View
      accessible
      accessibilityLabel={`${progress}% of the season done. Unlock all for Mega reward`}
      onLayout={measure}
      style={styles.bar}
    >
      <BarText {...{ progress, height }} colour="#FFF" />
      {/* Repeats the text in black, visible only on the filled part of the bar. */}
      <Animated.View style={[styles.fill, fill]}>
        <BarText {...{ progress, height }} colour="#000" />
      </Animated.View>
    </View>
  );
}

interface BarTextProps {
  progress: number;
  height: number;
  colour: string;
}

const BarText = ({ progress, height, colour }: BarTextProps) =>
  height > 0 && (
    <View style={[styles.words, { height }]}>
      <View style={[styles.line, { bottom: height / 2 - barWidth / 2 }]}>
        <TextView smallBold numberOfLines={1} style={{ color: colour }}>
          Unlock all for Mega reward
        </TextView>
      </View>
      <View style={[styles.line, { bottom: 24 }]}>
        <TextView h2 numberOfLines={1} style={{ color: colour }}>
          {`${progress}%`}
        </TextView>
      </View>
    </View>
  );

const lineWidth = 220;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: barWidth,
    overflow: 'hidden',
    backgroundColor: '#15225A',
  },
  fill: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.yellow,
  },
  words: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  line: {
    position: 'absolute',
    left: (barWidth - lineWidth) / 2,
    width: lineWidth,
    height: barWidth,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '-90deg' }],
  },
});
