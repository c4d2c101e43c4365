import { useCallback, useEffect, useRef, useState } from 'react';

const PLAY_DURATION = 30_000;

/** Repeats the videos of offers for 30 seconds after each return to the screen. */
export function useBannerVideos() {
  const [videoBannerPaused, setPaused] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const playVideos = useCallback(() => {
    clearTimeout(timer.current);
    setPaused(false);
    timer.current = setTimeout(() => setPaused(true), PLAY_DURATION);
  }, []);
  useEffect(() => () => clearTimeout(timer.current), []);

  const pauseVideos = () => setPaused(true);
  return { videoBannerPaused, playVideos, pauseVideos };
}
