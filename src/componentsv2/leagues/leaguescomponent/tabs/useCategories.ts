import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import { store, type RootState } from '../../../../core/store';
import { useEnsureLoaded } from '../../../../ui/useEnsureLoaded';
import { useIsConnected } from '../../../../ui/useIsConnected';
import { tourToast } from '../card/useCardPresses';
import type { SceneProps } from '../scenes/sceneProps';
import { categoryEvent, categoryTabs } from './categoryTabs';

/** The tabs of a match, which of them is in view, and what loads its leagues. */
export function useCategories({ matchId, sportId, actions }: SceneProps) {
  const [selectedKey, setSelectedKey] = useState<string>();
  const kinds = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leagueTypeAvailable[matchId],
  );
  const tabs = useMemo(() => categoryTabs(kinds), [kinds]);
  const positionOf = (key?: string) => tabs.findIndex((tab) => tab.key === key);
  // It may be gone by now.
  const index = Math.max(0, positionOf(selectedKey));

  const isConnected = useIsConnected();
  const loadAll = () => actions.leaguesByMatchId(matchId);
  // What is missing is asked for until it comes, and what is there from an earlier visit renewed.
  const isLoaded = kinds !== undefined;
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
    const event = categoryEvent(position, sportId);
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
