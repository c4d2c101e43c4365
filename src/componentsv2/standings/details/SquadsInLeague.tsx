import { useSelector } from 'react-redux';

import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { RootState } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useLoadLineups } from '../../../ui/hooks/useLoadLineups';
import { Loader } from '../../../ui/Loader';
import { MySquadsList, type MySquadsListProps } from '../../squad/list/MySquadsList';
import { getEnteredSquadIds } from './standings';

interface SquadsInLeagueProps extends Omit<MySquadsListProps, 'type' | 'mySquads' | 'leagueId'> {
  league?: JoinedLeague;
  userId?: Id;
}

export function SquadsInLeague({ league, userId, ...match }: SquadsInLeagueProps) {
  const squads = useSelector(
    (state: RootState) => state.leaguesReducer.squadsByMatchId[match.matchId]?.squads,
  );
  useEnsureLoaded(!!squads, () => match.actions.mySquadsByMatchId(match.matchId));
  useLoadLineups(match.matchId, match.actions);
  const entered = league ? getEnteredSquadIds(league, userId) : [];
  const mySquads = squads?.filter((squad) => entered.some((id) => sameId(id, squad.id)));
  if (!mySquads?.length) return <Loader contentName="Your squads" />;
  return <MySquadsList {...match} type="details" mySquads={mySquads} leagueId={league?.id} />;
}
