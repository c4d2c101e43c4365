import { type ComponentType, lazy, type ReactNode, Suspense } from 'react';

/**
 * Something that the eye can wait for. It loads when it is first drawn, so that the app starts without
 * it; until then, or where it cannot be loaded, its place holds the fallback.
 */
export function decoration<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fallback: ReactNode = null,
) {
  const Missing = () => fallback;
  const Loaded = lazy<ComponentType<Props>>(async () => ({
    default: await load().catch(() => Missing),
  }));
  return function Decoration(props: Props) {
    return (
      <Suspense fallback={fallback}>
        <Loaded {...props} />
      </Suspense>
    );
  };
}
