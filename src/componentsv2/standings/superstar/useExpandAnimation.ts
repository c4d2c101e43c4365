import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { prefersReducedMotion } from '../../../ui/prefersReducedMotion';

interface Options {
  isOpen: boolean;
  closed: number;
  open: number;
  /** The details have just come. */
  onDetails: () => void;
}

/**
 * The height of a panel that unfolds. Its details are there only while it is open all the way, or but for
 * the first steps of closing.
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
