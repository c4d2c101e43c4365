import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';

interface Options {
  isOpen: boolean;
  closed: number;
  open: number;
  /** Called when the details have appeared. */
  onDetails: () => void;
}

/**
 * Returns the height of a panel that expands. Its details are rendered only while it is fully open,
 * and in the first steps of closing.
 */
export function useExpandAnimation({ isOpen, closed, open, onDetails }: Options) {
  const [height] = useState(() => new Animated.Value(closed));
  const [hasDetails, setDetails] = useState(false);
  const notifyDetails = useEffectEvent(() => onDetails());

  useEffect(() => {
    const listener = height.addListener(({ value }) => {
      if (value === open) setDetails(true);
      else if (value < open - 20) setDetails(false);
    });
    return () => height.removeListener(listener);
  }, [height, open]);
  useEffect(() => {
    const animation = Animated.timing(height, {
      toValue: isOpen ? open : closed,
      duration: prefersReducedMotion() ? 0 : 500,
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [height, isOpen, open, closed]);
  useEffect(() => {
    if (hasDetails) notifyDetails();
  }, [hasDetails]);

  return { height, hasDetails };
}
