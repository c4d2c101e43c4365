import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useReducer,
} from 'react';

import { NavigationContext } from '../../shell/NavigationService';

let hasUnrenderedEvent = false;
/** True if an action that has waited for the current render has run. */
let hasRunWaitingAction = false;

function noteEvent(): void {
  hasUnrenderedEvent = true;
  queueMicrotask(() => {
    hasUnrenderedEvent = false;
  });
}

/** Props of the app's root view, which gets the taps and the changed texts of all screens. */
export const eventHandlers = { onTouchEndCapture: noteEvent, onChangeCapture: noteEvent };

/** True inside a sheet that is closing. */
export const ClosingContext = createContext(false);

/**
 * A busy phone delivers several taps and letters at once, and React renders only after the last one.
 * Returns a function that first waits until earlier ones are rendered, so that `action` uses what
 * they have changed. If there are none, it runs `action` immediately.
 */
export function useAfterRender(action: () => void): () => void {
  const navigation = useContext(NavigationContext);
  const isClosing = useContext(ClosingContext);
  const [waitingTaps, addWaitingTap] = useReducer((count: number) => count + 1, 0);
  const runLatest = useEffectEvent(() => {
    // An earlier tap may have closed the sheet, or opened another screen.
    if (!isClosing && (navigation?.isFocused() ?? true)) action();
  });
  useLayoutEffect(() => {
    hasRunWaitingAction = false;
  }, [waitingTaps]);
  useEffect(() => {
    if (waitingTaps === 0) return;
    // The other action has changes, too, so this one waits for the next render.
    if (hasRunWaitingAction) return addWaitingTap();
    hasRunWaitingAction = true;
    runLatest();
  }, [waitingTaps]);
  return () => (hasUnrenderedEvent ? addWaitingTap() : action());
}
