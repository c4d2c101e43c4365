import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { ComingMatch } from '../../../ui/ComingMatch';
import { TextView } from '../../../ui/TextView';

export interface PickSquadHeaderProps {
  squadName: string;
  matchDate?: string;
  matchId: Id;
}

/** What is being built, for which match, and how much time is left. */
export function PickSquadHeader({ squadName, ...time }: PickSquadHeaderProps) {
  const match = useSelector((state: RootState) => state.leaguesReducer.matchData[time.matchId]);
  return (
    <ComingMatch {...time} match={match}>
      <TextView smallBold truncate accessibilityRole="header">
        Pick {squadName}
      </TextView>
    </ComingMatch>
  );
}
