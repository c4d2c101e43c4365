import { createContext, useContext, useEffect, useLayoutEffect, useReducer, useRef } from 'react';

import { NavigationContext } from '../../shell/NavigationService';

interface WaitingTap {
  isScreenFocused: () => boolean;
  run: () => void;
}

let hasUnrenderedEvent = false;
/** In the order in which the user has tapped. */
let waitingTaps: WaitingTap[] = [];
/** True until the changes of the last waiting tap are rendered. New taps can arrive before that. */
let isCatchingUp = false;
let requestRender = () => {};

function noteEvent(): void {
  hasUnrenderedEvent = true;
  queueMicrotask(() => {
    hasUnrenderedEvent = false;
  });
}

/** Props of the app's root view, which gets the taps and the changed texts of all screens. */
export const eventHandlers = { onTouchEndCapture: noteEvent, onChangeCapture: noteEvent };

function runNextTap(): void {
  const [next, ...others] = waitingTaps;
  // What the action calls must not wait again.
  waitingTaps = [];
  hasUnrenderedEvent = false;
  isCatchingUp = false;
  if (!next) return;
  try {
    next.run();
  } catch (error) {
    // React would close the app if an effect threw it.
    queueMicrotask(() => {
      throw error;
    });
  }
  // The others were meant for the same screen, and wait until the changes of this one are rendered.
  waitingTaps = others.filter(({ isScreenFocused }) => isScreenFocused());
  isCatchingUp = true;
  requestRender();
}

/** Renders nothing. Runs the actions that wait for a render. The app's root view contains it. */
export function WaitingTaps(): null {
  const [renderCount, countRender] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    requestRender = countRender;
    runNextTap();
  }, [renderCount]);
  return null;
}

/** True inside a sheet that is closing. */
export const ClosingContext = createContext(false);

/**
 * A busy phone delivers several taps and letters at once, and React renders only after the last
 * one. Returns a function that first waits until earlier ones are rendered, so that `action` uses
 * what they have changed. If there are none, it runs `action` immediately.
 */
export function useAfterRender<Args extends unknown[]>(
  action: (...args: Args) => void,
): (...args: Args) => void {
  const navigation = useContext(NavigationContext);
  const isClosing = useContext(ClosingContext);
  const latestAction = useRef<typeof action>(undefined);
  useLayoutEffect(() => {
    // An earlier tap may have closed the sheet.
    latestAction.current = isClosing ? undefined : action;
    return () => {
      latestAction.current = undefined;
    };
  });
  const isScreenFocused = () => navigation?.isFocused() ?? true;
  return (...args) => {
    // An earlier tap may have opened another screen.
    if (!isScreenFocused()) return;
    if (!hasUnrenderedEvent && !isCatchingUp) return action(...args);
    waitingTaps.push({ isScreenFocused, run: () => latestAction.current?.(...args) });
    isCatchingUp = true;
    requestRender();
  };
}
