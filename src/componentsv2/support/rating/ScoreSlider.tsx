import { Fragment, useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  Platform,
  Pressable,
  StyleSheet,
  View,
} from 'react-native';
import type { ViewStyle } from 'react-native';

import { device } from '../../../platform/device';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { palette } from '../../../ui/theme/palette';
import { getColourRange, getDraggedPosition, getScoreAt, getThumbPosition, scores } from './scale';

interface ScoreSliderProps {
  score: number;
  touched: boolean;
  thumbX: Animated.Value;
  width: number;
  onWidth: (width: number) => void;
  onTouch: () => void;
  onScore: (score: number) => void;
}

const barHeights = [18, 22, 28, 32, 44];

/** Moves the thumb right and left, to show that it can be dragged. */
function createHintAnimation(thumbX: Animated.Value, width: number) {
  const start = getThumbPosition(3, width);
  const steps = [
    [800, 0.6 * width],
    [300, start],
    [300, 0.35 * width],
    [300, start],
  ] as const;
  return Animated.sequence(
    steps.map(([delay, toValue]) =>
      Animated.timing(thumbX, {
        toValue,
        delay,
        duration: 500,
        easing: Easing.inOut(Easing.ease),
        // The value also animates colours, which the native driver does not support.
        useNativeDriver: false,
      }),
    ),
  );
}

export function ScoreSlider(props: ScoreSliderProps) {
  const { score, touched, thumbX, width, onWidth, onTouch, onScore } = props;
  const [isMeasured, setMeasured] = useState(false);

  useEffect(() => {
    if (!width || !isMeasured || prefersReducedMotion()) return;
    const animation = createHintAnimation(thumbX, width);
    animation.start();
    return () => animation.stop();
  }, [thumbX, width, isMeasured]);

  const selectScore = (next: number) => {
    thumbX.setValue(getThumbPosition(next, width));
    onScore(next);
  };
  const release = (dx: number) => {
    const x = getDraggedPosition(score, dx, width);
    const end = dx < 0 ? 0 : width;
    device.vibrate(100);
    selectScore(dx === 0 ? score : getScoreAt(x ?? end, width));
  };
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      thumbX.stopAnimation();
      onTouch();
    },
    onPanResponderMove: (_, { dx }) => {
      const x = getDraggedPosition(score, dx, width);
      if (x !== undefined) thumbX.setValue(x);
    },
    onPanResponderRelease: (_, { dx }) => release(dx),
    onPanResponderTerminate: (_, { dx }) => release(dx),
  });
  const backgroundColor =
    touched && width > 0
      ? thumbX.interpolate({ ...getColourRange(width, 'colour'), extrapolate: 'clamp' })
      : 'rgba(244, 244, 244, 0.7)';

  return (
    <View style={styles.slider}>
      <View
        style={styles.row}
        onLayout={({ nativeEvent }) => {
          if (touched) return;
          onWidth(nativeEvent.layout.width);
          thumbX.setValue(getThumbPosition(score, nativeEvent.layout.width));
          setMeasured(true);
        }}
      >
        {scores.map(({ name }, index) => (
          <Fragment key={name}>
            <Pressable
              accessibilityRole="radio"
              accessibilityLabel={name}
              aria-checked={index + 1 === score}
              hitSlop={{ left: 28, right: 28 }}
              onPress={() => selectScore(index + 1)}
              style={styles.place}
            >
              <View
                style={[
                  styles.bar,
                  { height: barHeights[index] },
                  index + 1 !== score && styles.dim,
                ]}
              />
            </Pressable>
            {index < 4 && [0, 1, 2, 3].map((tick) => <View key={tick} style={styles.tick} />)}
          </Fragment>
        ))}
      </View>
      <View style={styles.lane}>
        <View style={styles.track} />
        <Animated.View
          {...panHandlers}
          testID="thumb"
          style={[styles.thumb, noBrowserScrolling, { transform: [{ translateX: thumbX }] }]}
        >
          <Animated.View style={[styles.disc, { backgroundColor }]}>
            <View style={styles.grip} />
            <View style={styles.grip} />
            <View style={styles.grip} />
          </Animated.View>
        </Animated.View>
      </View>
    </View>
  );
}

/** Otherwise, browsers would scroll the page instead. */
const noBrowserScrolling = Platform.select({ web: { touchAction: 'none' } as ViewStyle });

const styles = StyleSheet.create({
  slider: { height: 168, paddingTop: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    height: 44,
    marginHorizontal: 36,
  },
  place: { width: 6, height: 44, justifyContent: 'flex-end' },
  bar: { width: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  dim: { opacity: 0.5 },
  tick: { width: 2, height: 10, borderRadius: 1, backgroundColor: 'rgba(255, 255, 255, 0.24)' },
  lane: { height: 60, marginTop: 8, marginHorizontal: 12 },
  track: {
    position: 'absolute',
    top: 26,
    left: 16,
    right: 16,
    height: 8,
    borderRadius: 4,
    backgroundColor: palette.lightforeground,
  },
  thumb: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 30,
    borderColor: palette.emptyState,
    backgroundColor: palette.background,
  },
  disc: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 48,
    height: 48,
    borderRadius: 24,
  },
  grip: { width: 3, height: 16, borderRadius: 2, backgroundColor: '#FFFFFF' },
});
