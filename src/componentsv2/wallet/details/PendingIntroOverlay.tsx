import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type LayoutRectangle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { palette } from '../../../ui/theme/palette';
import { getBannerParts } from './StatusBanner';
import type { StatusTexts } from './statusTexts';

/** The initial distance of each part from the middle of the screen, in points. */
const startOffsets = [-50, 8, 34];

/**
 * Explains on the whole screen that the withdrawal is pending, then moves the texts to their places
 * in the banner.
 */
export function PendingIntroOverlay({ texts, top }: { texts: StatusTexts; top: number }) {
  const [container, setContainer] = useState<LayoutRectangle>();
  const [isVisible, setVisible] = useState(true);
  const [progress] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(1));
  const isMotionReduced = useReducedMotion();

  useEffect(() => {
    const animateTo = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: true });
    const show = Animated.sequence([
      Animated.delay(3000),
      ...(isMotionReduced ? [] : [animateTo(progress, 1, 600)]),
      animateTo(opacity, 0, 500),
      Animated.delay(100),
    ]);
    show.start(({ finished }) => finished && setVisible(false));
    return () => show.stop();
  }, [progress, opacity, isMotionReduced]);

  if (!isVisible) return null;
  return (
    <Animated.View accessibilityLiveRegion="polite" style={[styles.cover, { opacity }]}>
      <View
        onLayout={({ nativeEvent }) => setContainer(nativeEvent.layout)}
        style={[styles.container, { top }]}
      >
        {getBannerParts(texts).map(({ place, piece }, index) => (
          <FlyingPiece
            key={index}
            progress={progress}
            container={container}
            row={startOffsets[index]}
            style={place}
          >
            {piece}
          </FlyingPiece>
        ))}
      </View>
    </Animated.View>
  );
}

interface FlyingPieceProps {
  progress: Animated.Value;
  container?: LayoutRectangle;
  row?: number;
  /** The final position. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function FlyingPiece({ progress, container, row = 0, style, children }: FlyingPieceProps) {
  const [ownLayout, setOwnLayout] = useState<LayoutRectangle>();
  const moveFrom = (start: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  const start = container &&
    ownLayout && {
      x: (container.width - ownLayout.width) / 2 - ownLayout.x,
      y: (container.height - ownLayout.height) / 2 - ownLayout.y + row,
    };

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setOwnLayout(nativeEvent.layout)}
      style={[
        style,
        start
          ? { transform: [{ translateX: moveFrom(start.x) }, { translateY: moveFrom(start.y) }] }
          : styles.unplaced,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: palette.background },
  container: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  unplaced: { opacity: 0 },
});
