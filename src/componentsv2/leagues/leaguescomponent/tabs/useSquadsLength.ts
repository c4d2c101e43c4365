import { useSelector } from 'react-redux';

import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';

/** How many squads the user has for the match; nothing until they have been loaded. */
export const useSquadsLength = (matchId: Id): number | undefined =>
  useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
