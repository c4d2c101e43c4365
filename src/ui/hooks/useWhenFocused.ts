import { useContext, useEffect, useRef } from 'react';

import { NavigationContext } from '../../shell/NavigationService';

/**
 * Returns a function that runs a callback immediately or, if another screen covers this one, when
 * the user returns. Nothing runs after the screen has closed. For responses that navigate or close
 * the screen.
 */
export function useWhenFocused(): (callback: () => void) => void {
  const navigation = useContext(NavigationContext);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return (callback) => {
    if (!isMounted.current) return;
    if (!navigation || navigation.isFocused()) return callback();
    const subscription = navigation.addListener('didFocus', () => {
      subscription.remove();
      if (isMounted.current) callback();
    });
  };
}
