import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { useSteady } from '../../../../ui/useSteady';
import type { LeagueCategoryTabsProps } from '../scenes/sceneProps';
import type { LeagueTab } from './leagueTab';

/** What all tabs are handed. */
export function useLeagueTab(props: LeagueCategoryTabsProps): LeagueTab {
  const { matchId, matchStatus, navigation, actions } = props;
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const squadsLength = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
  const showPickSquadModal = useSteady(props.showPickSquadModal);
  const showTossData = useSteady(props.showTossData);
  return useMemo(
    () => ({
      matchId,
      matchStatus,
      navigation,
      actions,
      userId,
      squadsLength,
      showPickSquadModal,
      showTossData,
    }),
    [
      matchId,
      matchStatus,
      navigation,
      actions,
      userId,
      squadsLength,
      showPickSquadModal,
      showTossData,
    ],
  );
}
