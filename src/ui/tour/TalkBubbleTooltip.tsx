import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../hooks/useLoopingAnimation';
import { useTimedVisibility } from '../hooks/useTimedVisibility';
import { TalkBubble, type TalkBubbleProps } from './TalkBubble';

interface TalkBubbleTooltipProps extends TalkBubbleProps {
  /**
   * In ms: the delay before the tooltip appears, and how long it stays. With a duration of 0, it
   * stays until it is unmounted.
   */
  delay?: number;
  duration?: number;
  animate?: boolean;
  style?: StyleProp<ViewStyle>;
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

/** A tooltip of the tour for new users, which moves back and forth. */
export function TalkBubbleTooltip(props: TalkBubbleTooltipProps) {
  const { delay = 0, duration = 0, animate = true, style, style2, ...bubble } = props;
  const isShown = useTimedVisibility(delay, duration);
  const loop = useLoopingAnimation();
  if (!isShown) return null;

  return (
    <Animated.View style={[style, animate && loop(bob(bubble.placement === 'bottom' ? -15 : 15))]}>
      <TalkBubble isTip {...bubble} style={style2} />
    </Animated.View>
  );
}
