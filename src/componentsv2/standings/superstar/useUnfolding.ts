import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';

import { prefersReducedMotion } from '../../../ui/prefersReducedMotion';

interface Unfolding {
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
export function useUnfolding({ isOpen, closed, open, onDetails }: Unfolding) {
  const [height] = useState(() => new Animated.Value(closed));
  const [hasDetails, setDetails] = useState(false);
  const tell = useEffectEvent(() => onDetails());

  useEffect(() => {
    const follower = height.addListener(({ value }) => {
      if (value === open) setDetails(true);
      else if (value < open - 20) setDetails(false);
    });
    return () => height.removeListener(follower);
  }, [height, open]);
  useEffect(() => {
    const move = Animated.timing(height, {
      toValue: isOpen ? open : closed,
      duration: prefersReducedMotion() ? 0 : 500,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [height, isOpen, open, closed]);
  useEffect(() => {
    if (hasDetails) tell();
  }, [hasDetails]);

  return { height, hasDetails };
}
