import { useEffect, useRef } from 'react';

import { sound } from '../../platform/sound';
import type { LoadedSound } from '../../platform/sound/types';

const START_DELAY = 2000;

/**
 * Plays a clip once, shortly after it has loaded. Returns a function that cancels the clip if it
 * has not started.
 */
export function useVoiceClip(url: string | undefined): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = () => clearTimeout(timer.current);

  useEffect(() => {
    if (!url) return;
    let clip: LoadedSound | undefined;
    let isUnmounted = false;
    const load = async () => {
      const loaded = await sound.load(url);
      if (isUnmounted) return loaded.release();
      clip = loaded;
      timer.current = setTimeout(() => loaded.play(), START_DELAY);
    };
    // The tour also works without sound.
    load().catch(() => {});
    return () => {
      isUnmounted = true;
      clearTimeout(timer.current);
      clip?.release();
    };
  }, [url]);

  return cancel;
}
