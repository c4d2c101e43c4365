import { useEffect, useEffectEvent, useState } from 'react';

/** In ms. Continues without the check then, since the server checks the submitted data again. */
const MAX_WAIT = 3000;

/**
 * Delays an action until the input is checked, and for at least `minimumDelay` ms. Returns whether
 * it is waiting, and functions to start and cancel.
 */
export function useContinueWhenChecked(
  isChecked: boolean,
  onContinue: () => void,
  minimumDelay = 0,
): [isAwaited: boolean, begin: () => void, forget: () => void] {
  const [pressedAt, setPressedAt] = useState<number>();
  const finish = useEffectEvent(() => {
    setPressedAt(undefined);
    onContinue();
  });
  useEffect(() => {
    if (pressedAt === undefined) return;
    const continueAt = pressedAt + (isChecked ? minimumDelay : MAX_WAIT);
    const timer = setTimeout(() => finish(), continueAt - performance.now());
    return () => clearTimeout(timer);
  }, [pressedAt, isChecked, minimumDelay]);

  return [
    pressedAt !== undefined,
    // Further taps don't restart the timer.
    () => setPressedAt((current) => current ?? performance.now()),
    () => setPressedAt(undefined),
  ];
}
