import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface SlideOptions {
  /** How far away it starts, in points; negative from above. */
  from: number;
  /** The length of each slide, in milliseconds. */
  duration: number;
  /** When it slides out again, after it was first there. */
  leaveAfter: number;
  /** When it is over, after it was first there. */
  endAfter: number;
  /** For how long it has been there already when it is mounted. */
  getAge?: () => number;
  onEnd: () => void;
}

/** Moves what was just mounted into view, out again after a while, and reports when its time is over. */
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
