import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { TalkBubble, type TalkBubbleProps } from './TalkBubble';
import { useLoopingAnimation } from './useLoopingAnimation';
import { useTimedVisibility } from './useTimedVisibility';

interface TalkBubbleTooltipProps extends TalkBubbleProps {
  /** In milliseconds: when it comes, and how long it stays; 0 keeps it. */
  delay?: number;
  duration?: number;
  animate?: boolean;
  /** Where it stands. */
  style?: StyleProp<ViewStyle>;
  /** The style of the bubble itself. */
  style2?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const bob = (away: number) =>
  ({
    animationName: { to: { transform: [{ translateY: away }] } },
    animationDuration: 1000,
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
  }) as const;

/** A hint of the tour for new users, which bobs away from what it points at. */
export function TalkBubbleTooltip(props: TalkBubbleTooltipProps) {
  const { delay = 0, duration = 0, animate = true, style, style2, ...bubble } = props;
  const isShown = useTimedVisibility(delay, duration);
  const loop = useLoopingAnimation();
  if (!isShown) return null;

  return (
    <Animated.View style={[style, animate && loop(bob(bubble.placement === 'bottom' ? -15 : 15))]}>
      <TalkBubble {...bubble} style={style2} />
    </Animated.View>
  );
}
