import { useMemo, useState } from 'react';

import { serverNow } from '../../../core/time';
import type { SquadMatch } from './squadMatch';

/** Its record may say so before its time has come, and still call it upcoming afterwards. */
function hasStarted({ match }: SquadMatch, serverTimeDiff?: number): boolean {
  const { match_status: status, date = '' } = match ?? {};
  if (status === 'upcoming') return Date.parse(date) < serverNow(serverTimeDiff);
  // The app may have been asleep since before the start, and the match be over by now.
  return status === 'ongoing' || status === 'completed';
}

/**
 * Whether the match has started. Looked at whenever the match's data has really changed, not with every
 * reload.
 */
export function useDeadline(squadMatch: SquadMatch, serverTimeDiff?: number) {
  const data = useMemo(() => {
    const { match, players, mySquads } = squadMatch;
    return JSON.stringify([players, match?.date, match?.match_status, mySquads?.length]);
  }, [squadMatch]);
  const [look, setLook] = useState({ data: '', isLive: false });
  if (look.data !== data) setLook({ data, isLive: hasStarted(squadMatch, serverTimeDiff) });

  return { isLive: look.isLive, hideDeadlineModal: () => setLook({ data, isLive: false }) };
}
