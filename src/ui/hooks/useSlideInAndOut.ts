import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface SlideOptions {
  /** The start position in points, relative to the final one. Negative values are above it. */
  from: number;
  /** In ms, of each slide. */
  duration: number;
  /** In ms, from the first appearance to the start of the slide out. */
  leaveAfter: number;
  /** In ms, from the first appearance to `onEnd`. */
  endAfter: number;
  /**
   * In ms: how long the message was already visible before this component was mounted, such as on
   * another screen.
   */
  getAge?: () => number;
  onEnd: () => void;
}

/** Slides a component in when it is mounted, and out again after a delay. */
export function useSlideInAndOut(slide: SlideOptions) {
  const { from, duration, leaveAfter, endAfter, getAge = () => 0 } = slide;
  const [age] = useState(getAge);
  const offset = useSharedValue(age > 0 && age < leaveAfter ? 0 : from);
  const notifyEnd = useEffectEvent(() => slide.onEnd());

  useEffect(() => {
    const moveTo = (target: number) =>
      offset.set(withTiming(target, { duration, easing: Easing.linear }));
    if (age < leaveAfter) moveTo(0);
    const timers = [
      setTimeout(() => moveTo(from), leaveAfter - age),
      setTimeout(() => notifyEnd(), endAfter - age),
    ];
    return () => timers.forEach(clearTimeout);
  }, [offset, from, duration, leaveAfter, endAfter, age]);

  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
}
