import { useMemo, useState } from 'react';

import { MatchWentLiveModal } from '../../../ui/MatchWentLiveModal';
import { useMatchBegun } from '../../../ui/useMatchBegun';
import { markStartAsSeen } from '../../../ui/WentLive';
import type { SquadMatch } from './squadMatch';

/**
 * Ends the work on a squad once the match has started or was called off. Looked at whenever the match's
 * data has really changed, not with every reload.
 */
export function Deadline({ matchId, match, players, mySquads }: SquadMatch) {
  const { match_status: status, date = '' } = match ?? {};
  const isOn = useMatchBegun(matchId);
  const data = useMemo(
    () => JSON.stringify([players, date, status, mySquads?.length]),
    [players, date, status, mySquads],
  );
  const [look, setLook] = useState({ data: '', isOn: false, isLive: false });
  if (look.data !== data || look.isOn !== isOn) setLook({ data, isOn, isLive: isOn });

  const hide = () => {
    markStartAsSeen(matchId, match?.matchDate);
    setLook({ data, isOn, isLive: false });
  };
  return look.isLive && <MatchWentLiveModal matchId={matchId} hideDeadlineModal={hide} />;
}
