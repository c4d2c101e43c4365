import { useContext, useEffect, useRef } from 'react';

import { NavigationContext } from '../shell/NavigationService';

type Wrap<Input> = <Args extends unknown[]>(
  callback: (...args: Args) => void,
  requestedInput?: Input,
) => (...args: Args) => void;

/**
 * For what an answer does to the screen: navigate, fill a field, show a failure. What ends a loading
 * look or stores something is left as it is, since it must always happen.
 *
 *     const [ifFocused, cancelPending] = useIfFocused(code);
 *     void actions.getLeagueByCode(code, ifFocused((league) => navigation.navigate('Leagues', league)));
 *
 * The wrapped callback runs only while the screen is there and has the focus, and `input` is what was
 * asked about: its value at the time of wrapping, or `asked` where the same tap is still changing it.
 * `cancelPending` silences all that was wrapped before: call it when a try has succeeded or another begins.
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
