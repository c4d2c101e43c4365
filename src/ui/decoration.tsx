import { type ComponentType, type ReactNode, useEffect, useState } from 'react';

/**
 * Something that the eye can wait for. It is loaded once its place has been drawn, so that nothing else
 * waits for it; until then, or where it cannot be loaded, its place holds the fallback.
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
