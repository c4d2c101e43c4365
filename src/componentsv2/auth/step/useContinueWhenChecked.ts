import { useEffect, useEffectEvent, useState } from 'react';

/** After so many milliseconds a press goes on without it: the servers decide about what is sent, too. */
const MAX_WAIT = 3000;

/**
 * For a press that waits for the servers' word on what was typed, and for the soonest moment at least. `forget`
 * takes it back.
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
    // Who presses again does not wait anew.
    () => setPressedAt((previous) => previous ?? performance.now()),
    () => setPressedAt(undefined),
  ];
}
