import { useMemo, useState } from 'react';

import { useHasPassed } from '../../../ui/useServerNow';
import type { SquadMatch } from './squadMatch';

/**
 * Whether the match has started. Looked at whenever the match's data has really changed, not with every
 * reload.
 */
export function useDeadline(squadMatch: SquadMatch) {
  const { match_status: status, date = '' } = squadMatch.match ?? {};
  // Its record may say so before its time has come, and still call it upcoming afterwards.
  const hasPassed = useHasPassed(Date.parse(date));
  // The app may have been asleep since before the start, and the match be over by now.
  const isOn = status === 'upcoming' ? hasPassed : status === 'ongoing' || status === 'completed';
  const data = useMemo(() => {
    const { match, players, mySquads } = squadMatch;
    return JSON.stringify([players, match?.date, match?.match_status, mySquads?.length]);
  }, [squadMatch]);
  const [look, setLook] = useState({ data: '', isOn: false, isLive: false });
  if (look.data !== data || look.isOn !== isOn) setLook({ data, isOn, isLive: isOn });

  return { isLive: look.isLive, hideDeadlineModal: () => setLook({ data, isOn, isLive: false }) };
}
