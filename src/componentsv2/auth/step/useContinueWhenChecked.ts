import { useEffect, useEffectEvent, useState } from 'react';

/** After so many milliseconds a press goes on without it: the servers decide about what is sent, too. */
const LONGEST = 3000;

/**
 * For a press that waits for the servers' word on what was typed, and for the soonest moment at least. `forget`
 * takes it back.
 */
export function useContinueWhenChecked(
  isKnown: boolean,
  goOn: () => void,
  soonest = 0,
): [isAwaited: boolean, begin: () => void, forget: () => void] {
  const [pressedAt, setPressedAt] = useState<number>();
  const end = useEffectEvent(() => {
    setPressedAt(undefined);
    goOn();
  });
  useEffect(() => {
    if (pressedAt === undefined) return;
    const due = pressedAt + (isKnown ? soonest : LONGEST);
    const timer = setTimeout(() => end(), due - performance.now());
    return () => clearTimeout(timer);
  }, [pressedAt, isKnown, soonest]);

  return [
    pressedAt !== undefined,
    // Who presses again does not wait anew.
    () => setPressedAt((first) => first ?? performance.now()),
    () => setPressedAt(undefined),
  ];
}
