import { useEffect, useRef, useState } from 'react';

type Source = string | number;

/** In ms. */
const SLOW_LOAD_TIME = 2000;

/**
 * Tells whether to show something else instead of an image: it is missing, cannot be loaded, or
 * takes long. The image needs the three handlers. Browsers don't report when they start to load.
 */
export function useImageFallback(source?: Source) {
  const [missingSource, setMissingSource] = useState<Source>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const finish = (missing?: Source) => {
    clearTimeout(timer.current);
    setMissingSource(missing);
  };
  return {
    isMissing: !source || source === missingSource,
    onLoadStart() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setMissingSource(source), SLOW_LOAD_TIME);
    },
    onLoad: () => finish(),
    onError: () => finish(source),
  };
}
