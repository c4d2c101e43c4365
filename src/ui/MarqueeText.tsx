import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { TextView } from './TextView';

interface MarqueeTextProps {
  /** One pass, in milliseconds. */
  duration: number;
  /** Before it starts to move. */
  marqueeDelay?: number;
  /** Between the text and its repetition. */
  repeatSpacer?: number;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** One line that scrolls by without end. */
export function MarqueeText(props: MarqueeTextProps) {
  const { duration, marqueeDelay = 0, repeatSpacer = 50, style, children } = props;
  const [width, setWidth] = useState(0);
  const offset = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));

  useEffect(() => {
    if (!width) return;
    const pass = withTiming(-width, { duration, easing: Easing.linear });
    offset.set(withDelay(marqueeDelay, withRepeat(pass, -1)));
    return () => {
      cancelAnimation(offset);
      offset.set(0);
    };
  }, [offset, width, duration, marqueeDelay]);

  const text = (
    <TextView numberOfLines={1} style={[{ marginRight: repeatSpacer }, style]}>
      {children}
    </TextView>
  );
  return (
    <View style={styles.window}>
      <Animated.View style={[styles.line, moved]}>
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>{text}</View>
        <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
          {text}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  line: { flexDirection: 'row', alignSelf: 'flex-start' },
});
