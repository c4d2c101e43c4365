import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/**
 * A component that is loaded only after its place has been drawn, so that nothing waits for it. Until
 * then, or where it cannot be loaded, the fallback is shown.
 */
export function decoration<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fallback: ReactNode = null,
) {
  let Loaded: ComponentType<Props> | undefined;

  return function Decoration(props: Props) {
    const [, setLoaded] = useState(Loaded !== undefined);
    useEffect(() => {
      if (Loaded) return;
      load().then(
        (component) => {
          Loaded = component;
          setLoaded(true);
        },
        () => {},
      );
    }, []);
    return Loaded ? <Loaded {...props} /> : fallback;
  };
}
