import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

import { retryWithBackoff } from '../../core/async/retryWithBackoff';

/**
 * Loads a component after its parent has rendered, and shows the fallback until then. Retries if
 * the browser fails to load the file.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fallback: ReactNode = null,
) {
  let Loaded: ComponentType<Props> | undefined;

  return function LoadedLater(props: Props) {
    const [, setLoaded] = useState(Loaded !== undefined);
    useEffect(() => {
      // It may have been loaded for another instance since this one rendered.
      if (Loaded) return setLoaded(true);
      return retryWithBackoff(async () => {
        Loaded = await load();
        setLoaded(true);
        return true;
      });
    }, []);
    return Loaded ? <Loaded {...props} /> : fallback;
  };
}
