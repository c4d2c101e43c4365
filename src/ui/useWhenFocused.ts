import { useContext, useEffect, useRef } from 'react';

import { NavigationContext } from '../shell/NavigationService';

/**
 * For what an answer does to its screen, such as leaving it: it happens at once or, where something
 * covers the screen, when the user comes back. Nothing happens once the screen is gone.
 */
export function useWhenFocused(): (act: () => void) => void {
  const navigation = useContext(NavigationContext);
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  return (act) => {
    if (!isThere.current) return;
    if (!navigation || navigation.isFocused()) return act();
    const coming = navigation.addListener('didFocus', () => {
      coming.remove();
      if (isThere.current) act();
    });
  };
}
