import { useEffect, useState } from 'react';

/** Whether something has been going on for more than a moment: what ends at once needs no loading look. */
export function useIsSlow(isGoingOn: boolean, moment = 200): boolean {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    if (!isGoingOn) return;
    const timer = setTimeout(() => setLasts(true), moment);
    return () => {
      clearTimeout(timer);
      setLasts(false);
    };
  }, [isGoingOn, moment]);
  return isGoingOn && lasts;
}
