import { shallowEqual, useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { useStableCallback } from '../../../../ui/hooks/useStableCallback';
import type { LeagueCategoryTabsProps } from '../scenes/sceneProps';
import type { LeagueTab } from './leagueTab';

export function useLeagueTab(props: LeagueCategoryTabsProps): LeagueTab {
  const { matchId, matchStatus, navigation, actions } = props;
  const showPickSquadModal = useStableCallback(props.showPickSquadModal);
  const showTossData = useStableCallback(props.showTossData);
  return useSelector(
    ({ userReducer }: RootState) => ({
      matchId,
      matchStatus,
      navigation,
      actions,
      userId: userReducer.userData.id,
      showPickSquadModal,
      showTossData,
    }),
    shallowEqual,
  );
}
