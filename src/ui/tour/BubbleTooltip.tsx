import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { useTimedVisibility } from '../hooks/useTimedVisibility';
import { bubbleStyles } from './TalkBubble';

interface BubbleTooltipProps {
  placement?: 'top' | 'bottom';
  arrowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  animate?: boolean;
  /**
   * In ms: the delay before the tooltip appears, and how long it stays. With a duration of 0, it
   * stays until it is unmounted.
   */
  delay?: number;
  duration?: number;
  children?: ReactNode;
}

const slideFrom = (from: number) => ({
  animationName: { from: { transform: [{ translateY: from }] } },
  animationDuration: 1000,
});

/** A tooltip with any content, which slides towards its target once. */
export function BubbleTooltip(props: BubbleTooltipProps) {
  const { placement = 'top', arrowStyle, style, animate = true, children } = props;
  const isShown = useTimedVisibility(props.delay ?? 0, props.duration ?? 0);
  const isStatic = useReducedMotion() || !animate;
  const isAbove = placement === 'bottom';
  if (!isShown) return null;

  return (
    <Animated.View style={[styles.column, style, !isStatic && slideFrom(isAbove ? -15 : 15)]}>
      {!isAbove && <View style={[bubbleStyles.up, arrowStyle]} />}
      <View style={[bubbleStyles.box, styles.box]}>{children}</View>
      {isAbove && <View style={[bubbleStyles.down, arrowStyle]} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  box: { zIndex: 10, maxWidth: '100%', padding: 8 },
});
