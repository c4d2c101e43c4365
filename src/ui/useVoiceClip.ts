import { useEffect, useRef } from 'react';

import { sound } from '../platform/sound';
import type { LoadedSound } from '../platform/sound/types';

const PAUSE = 2000;

/** Speaks once, a moment after the clip has loaded. The answer keeps a clip quiet that has not begun. */
export function useVoiceClip(url: string | undefined): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hush = () => clearTimeout(timer.current);

  useEffect(() => {
    if (!url) return;
    let clip: LoadedSound | undefined;
    let isOver = false;
    const load = async () => {
      const loaded = await sound.load(url);
      if (isOver) return loaded.release();
      clip = loaded;
      timer.current = setTimeout(() => loaded.play(), PAUSE);
    };
    // Without its voice the tour goes on all the same.
    load().catch(() => {});
    return () => {
      isOver = true;
      clearTimeout(timer.current);
      clip?.release();
    };
  }, [url]);

  return hush;
}
