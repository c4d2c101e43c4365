import { useContext, useEffect, useRef } from 'react';

import { NavigationContext } from '../shell/NavigationService';

/**
 * For what an answer does to its screen, such as leaving it: it happens at once or, where something
 * covers the screen, when the user comes back. Nothing happens once the screen is gone.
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
