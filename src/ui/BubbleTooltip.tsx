import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { bubbleStyles } from './TalkBubble';
import { useTimedVisibility } from './useTimedVisibility';

interface BubbleTooltipProps {
  /** The side of the arrow. */
  placement?: 'top' | 'bottom';
  arrowStyle?: StyleProp<ViewStyle>;
  /** Where it stands, and how wide it is. */
  style?: StyleProp<ViewStyle>;
  animate?: boolean;
  /** In milliseconds: when it comes, and how long it stays; 0 keeps it. */
  delay?: number;
  duration?: number;
  children?: ReactNode;
}

const slideFrom = (from: number) => ({
  animationName: { from: { transform: [{ translateY: from }] } },
  animationDuration: 1000,
});

/** A hint around any content, which slides once towards what it points at. */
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
