import { useSelector } from 'react-redux';

import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';

/** Undefined until the squads are loaded. */
export const useSquadsLength = (matchId: Id): number | undefined =>
  useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
