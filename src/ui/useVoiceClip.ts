import { useEffect, useRef } from 'react';

import { sound } from '../platform/sound';
import type { LoadedSound } from '../platform/sound/types';

const START_DELAY = 2000;

/** Speaks once, a moment after the clip has loaded. The answer keeps a clip quiet that has not begun. */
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
    // Without its voice the tour goes on all the same.
    load().catch(() => {});
    return () => {
      isUnmounted = true;
      clearTimeout(timer.current);
      clip?.release();
    };
  }, [url]);

  return cancel;
}
