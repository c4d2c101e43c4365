import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import { store, type RootState } from '../../../../core/store';
import { useEnsureLoaded } from '../../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/hooks/useIsConnected';
import { tourToast } from '../card/useCardPressHandlers';
import type { SceneProps } from '../scenes/sceneProps';
import { getCategoryEvent, getCategoryTabs } from './categoryTabs';

export function useCategories({ matchId, sportId, actions }: SceneProps) {
  const [selectedKey, setSelectedKey] = useState<string>();
  const leagueTypes = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leagueTypeAvailable[matchId],
  );
  const tabs = useMemo(() => getCategoryTabs(leagueTypes), [leagueTypes]);
  const positionOf = (key?: string) => tabs.findIndex((tab) => tab.key === key);
  // The selected tab may have disappeared.
  const index = Math.max(0, positionOf(selectedKey));

  const isConnected = useIsConnected();
  const loadAll = () => actions.leaguesByMatchId(matchId);
  // Missing leagues are requested until they are loaded, those from an earlier visit are refreshed.
  const isLoaded = leagueTypes !== undefined;
  useEnsureLoaded(isLoaded, loadAll);
  const refresh = useEffectEvent(() => {
    if (isLoaded) void loadAll();
  });
  useEffect(() => {
    if (isConnected) refresh();
  }, [isConnected]);

  const closeInfo = () => actions.showLeagueInfoModal(undefined, '', false);

  const press = (key: string) => {
    const { tooltipCoachMarkStatus: isTour, userData } = store.getState().userReducer;
    if (isTour) {
      actions.showErrorMessage(tourToast);
      return;
    }
    const position = positionOf(key);
    setSelectedKey(key);
    closeInfo();
    void actions.leaguesByMatchId(matchId, tabs[position]?.category);
    const event = getCategoryEvent(position, sportId);
    if (event) callAllEvents(event, userData.id);
  };

  const swipe = (key: string) => {
    const position = positionOf(key);
    const category = tabs[position]?.category;
    if (category) void actions.leaguesByMatchId(matchId, category);
    void actions.getPromocodeForLeagues();
    if (store.getState().leaguesReducer.leagueInfoModal.show) closeInfo();
    setSelectedKey(key);
  };

  return { tabs, index, isLoaded, press, swipe, loadAll };
}
