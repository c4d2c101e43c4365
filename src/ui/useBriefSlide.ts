import { useEffect, useEffectEvent } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface BriefSlide {
  /** How far away it starts, in points; negative from above. */
  from: number;
  /** The length of each slide, in milliseconds. */
  duration: number;
  /** When it slides out again, after it was mounted. */
  leaveAfter: number;
  /** When it is over, after it was mounted. */
  endAfter: number;
  onEnd: () => void;
}

/** Moves what was just mounted into view, out again after a while, and reports when its time is over. */
export function useBriefSlide(slide: BriefSlide) {
  const { from, duration, leaveAfter, endAfter } = slide;
  const offset = useSharedValue(from);
  const end = useEffectEvent(() => slide.onEnd());

  useEffect(() => {
    const moveTo = (target: number) =>
      offset.set(withTiming(target, { duration, easing: Easing.linear }));
    moveTo(0);
    const timers = [setTimeout(() => moveTo(from), leaveAfter), setTimeout(() => end(), endAfter)];
    return () => timers.forEach(clearTimeout);
  }, [offset, from, duration, leaveAfter, endAfter]);

  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
}
