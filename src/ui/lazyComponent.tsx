import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

import { retryWithBackoff } from '../core/retryWithBackoff';

/**
 * A component that is loaded only after its place has been drawn, so that nothing waits for it. The
 * fallback is shown until it has come. A browser may lose it on the way, and asks again.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fallback: ReactNode = null,
) {
  let Loaded: ComponentType<Props> | undefined;

  return function LoadedLater(props: Props) {
    const [, setLoaded] = useState(Loaded !== undefined);
    useEffect(() => {
      if (Loaded) return;
      return retryWithBackoff(async () => {
        Loaded = await load();
        setLoaded(true);
        return true;
      });
    }, []);
    return Loaded ? <Loaded {...props} /> : fallback;
  };
}
