import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { LoopingView } from './animations/LoopingView';
import { TextView } from './TextView';

interface MarqueeTextProps {
  /** In ms, for one pass. */
  duration: number;
  /** In ms. */
  marqueeDelay?: number;
  /** In points, between the text and its repetition. */
  repeatSpacer?: number;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

export function MarqueeText(props: MarqueeTextProps) {
  const { duration, marqueeDelay = 0, repeatSpacer = 50, style, children } = props;
  const [width, setWidth] = useState(0);

  // Without the animation, the whole text must be visible.
  if (useReducedMotion()) return <TextView style={style}>{children}</TextView>;

  const text = (
    <TextView numberOfLines={1} style={[{ marginRight: repeatSpacer }, style]}>
      {children}
    </TextView>
  );
  return (
    // A scroll view lets the line be wider than the screen.
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      style={styles.window}
    >
      <LoopingView
        duration={duration}
        delay={marqueeDelay}
        translateX={[0, -width]}
        isStopped={width === 0}
        style={styles.line}
      >
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>{text}</View>
        <View aria-hidden>{text}</View>
      </LoopingView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  window: { flexGrow: 0 },
  line: { flexDirection: 'row' },
});
