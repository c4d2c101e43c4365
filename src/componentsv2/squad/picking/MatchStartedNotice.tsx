import { useMemo, useState } from 'react';

import { useMatchBegun } from '../../../ui/hooks/useMatchBegun';
import { MatchWentLiveModal } from '../../../ui/overlays/MatchWentLiveModal';
import { markStartAsSeen } from '../../../ui/overlays/WentLive';
import type { SquadMatch } from './useSquadMatch';

/**
 * Ends the picking if the match has started or was called off. Once closed, it appears again only
 * if the match's data has changed, not after each reload.
 */
export function MatchStartedNotice({ matchId, match, players, mySquads }: SquadMatch) {
  const { match_status: status, date = '' } = match ?? {};
  const hasBegun = useMatchBegun(matchId);
  const data = useMemo(
    () => JSON.stringify([players, date, status, mySquads?.length]),
    [players, date, status, mySquads],
  );
  const [notice, setNotice] = useState({ data: '', hasBegun: false, isVisible: false });
  if (notice.data !== data || notice.hasBegun !== hasBegun)
    setNotice({ data, hasBegun, isVisible: hasBegun });

  const hide = () => {
    markStartAsSeen(matchId, match?.matchDate);
    setNotice({ data, hasBegun, isVisible: false });
  };
  return notice.isVisible && <MatchWentLiveModal matchId={matchId} hideDeadlineModal={hide} />;
}
