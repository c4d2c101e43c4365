import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { UpcomingMatchHeading } from '../../../ui/game/UpcomingMatchHeading';
import { TextView } from '../../../ui/TextView';

export interface PickSquadHeaderProps {
  squadName: string;
  matchDate?: string;
  matchId: Id;
}

export function PickSquadHeader({ squadName, ...time }: PickSquadHeaderProps) {
  const match = useSelector((state: RootState) => state.leaguesReducer.matchData[time.matchId]);
  return (
    <UpcomingMatchHeading {...time} match={match}>
      <TextView smallBold truncate accessibilityRole="header">
        Pick {squadName}
      </TextView>
    </UpcomingMatchHeading>
  );
}
