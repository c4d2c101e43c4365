import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { FocusEvents } from '../../shell/NavigationService';
import { useLoopingAnimation } from '../hooks/useLoopingAnimation';
import { TalkBubble, type TalkBubbleProps } from './TalkBubble';

interface TooltipProps extends TalkBubbleProps {
  /** The position in the parent. 0 counts as not set. */
  top?: number;
  left?: number;
  right?: number;
  textPh?: number;
  style?: StyleProp<ViewStyle>;
  /** With any value, the tooltip doesn't bounce until its screen is shown again. */
  animation?: boolean;
}

const lifted = { transform: [{ translateY: -16 }] };
const bounce = {
  animationName: { from: lifted, to: { transform: [{ translateY: 0 }] } },
  animationDuration: 600,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
} as const;

export function Tooltip(props: TooltipProps) {
  const { top, left, right, textPh, style, animation, ...bubble } = props;
  const [isBouncing, setBouncing] = useState(animation === undefined);
  const loop = useLoopingAnimation();
  const position: ViewStyle = {
    position: 'absolute',
    zIndex: 1600,
    top: top || 60,
    ...(left && { left }),
    ...(right && { right }),
  };

  return (
    <Animated.View style={[style, position, loop(isBouncing ? bounce : lifted)]}>
      <FocusEvents
        onWillFocus={({ action }) => {
          if (action === 'back' || action === 'navigate') setBouncing(true);
        }}
      />
      <TalkBubble isTip {...bubble} style={textPh !== undefined && { paddingHorizontal: textPh }} />
    </Animated.View>
  );
}
