import { useCallback, useEffect, useRef, useState } from 'react';

const PLAY_DURATION = 30_000;

/** The videos of the offers repeat for half a minute whenever the user comes to them. */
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
