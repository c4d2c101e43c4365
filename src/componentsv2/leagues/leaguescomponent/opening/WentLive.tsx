import dayjs from 'dayjs';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { MatchWentLiveModal } from '../../../../ui/MatchWentLiveModal';
import { useServerNow } from '../../../../ui/useServerNow';

interface WentLiveProps {
  /** Only a match that is thought to be coming can surprise. */
  isUpcoming: boolean;
  matchDate?: string;
}

/** Ends the joining once the match has begun, until the user moves on. */
export function WentLive({ isUpcoming, matchDate }: WentLiveProps) {
  const start = dayjs(matchDate ?? Number.NaN).valueOf() + 1000;
  const serverTimeDiff = useSelector((state: RootState) => state.matchReducer.serverTimeDiff);
  const isDue = useServerNow([start], serverTimeDiff) >= start && isUpcoming;
  const [wasDue, setWasDue] = useState(false);
  const [isLive, setLive] = useState(false);
  if (isDue !== wasDue) {
    setWasDue(isDue);
    // Known to have been put off, it is no longer late.
    if (isDue || isUpcoming) setLive(isDue);
  }
  return isLive && <MatchWentLiveModal hideDeadlineModal={() => setLive(false)} />;
}
