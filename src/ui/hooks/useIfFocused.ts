import { useContext, useEffect, useRef } from 'react';

import { NavigationContext } from '../../shell/NavigationService';

type Wrap<Input> = <Args extends unknown[]>(
  callback: (...args: Args) => void,
  requestedInput?: Input,
) => (...args: Args) => void;

/**
 * Wraps callbacks that change the screen after a response: navigate, fill a field, show an error.
 * Don't wrap code that must always run, such as hiding a spinner or storing data.
 *
 *     const [ifFocused, cancelPending] = useIfFocused(code);
 *     void actions.getLeagueByCode(code, ifFocused(openLeague));
 *
 * A wrapped callback is dropped if the screen has closed or lost the focus, or if `input` has
 * changed since the callback was wrapped. Pass `requestedInput` if the same tap is still changing
 * the input. `cancelPending` drops all callbacks wrapped so far: call it when an attempt has
 * succeeded or a new one starts.
 */
export function useIfFocused<Input>(
  input?: Input,
): [ifFocused: Wrap<Input>, cancelPending: () => void] {
  const navigation = useContext(NavigationContext);
  const latest = useRef<{ input?: Input }>(undefined);
  const cancelCount = useRef(0);

  useEffect(() => {
    latest.current = { input };
    return () => {
      latest.current = undefined;
    };
  }, [input]);

  const ifFocused: Wrap<Input> = (callback, requestedInput = input) => {
    const countAtStart = cancelCount.current;
    return (...args) => {
      if (!latest.current || cancelCount.current !== countAtStart) return;
      if (!Object.is(latest.current.input, requestedInput)) return;
      if (navigation?.isFocused() ?? true) callback(...args);
    };
  };
  const cancelPending = () => {
    cancelCount.current += 1;
  };
  return [ifFocused, cancelPending];
}
