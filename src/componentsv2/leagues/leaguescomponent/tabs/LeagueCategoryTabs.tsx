import { useEffect, useEffectEvent, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import { store, type RootState } from '../../../../core/store';
import { Loader } from '../../../../ui/Loader';
import { Tabs } from '../../../../ui/Tabs';
import { useSteady } from '../../../../ui/useSteady';
import { tourToast } from '../card/useCardPresses';
import type { LeagueCategoryTabsProps } from '../scenes/sceneProps';
import { AllStarLeaguesTab } from './AllStarLeaguesTab';
import { BattleLeaguesTab } from './BattleLeaguesTab';
import { categoryEvent, categoryTabs } from './categoryTabs';
import { H2HLeaguesTab } from './H2HLeaguesTab';
import type { LeagueTab } from './leagueTab';
import { MultiplierLeaguesTab } from './MultiplierLeaguesTab';
import { PickSquadButton } from './PickSquadButton';
import { SuperstarLeaguesTab } from './SuperstarLeaguesTab';

/** The leagues of a match that the user can join: a tab for each kind that there is. */
export function LeagueCategoryTabs(props: LeagueCategoryTabsProps) {
  const { matchId, sportId, matchStatus, navigation, actions } = props;
  const [index, setIndex] = useState(0);
  const kinds = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leagueTypeAvailable[matchId],
  );
  const tabs = useMemo(() => categoryTabs(kinds), [kinds]);
  const squadsLength = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);

  const showPickSquadModal = useSteady(props.showPickSquadModal);
  const showTossData = useSteady(props.showTossData);
  const tab = useMemo(
    (): LeagueTab => ({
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

  const loadAll = useEffectEvent(() => void actions.leaguesByMatchId(matchId));
  useEffect(() => loadAll(), []);

  const closeInfo = () => actions.showLeagueInfoModal(undefined, '', false);
  const positionOf = (key: string) => tabs.findIndex((one) => one.key === key);

  const press = (key: string) => {
    if (isTour) {
      actions.showErrorMessage(tourToast);
      return;
    }
    const position = positionOf(key);
    setIndex(position);
    closeInfo();
    void actions.leaguesByMatchId(matchId, tabs[position]?.category);
    const event = categoryEvent(position, sportId);
    if (event) callAllEvents(event, userId);
  };

  const swipe = (key: string) => {
    const position = positionOf(key);
    const category = tabs[position]?.category;
    if (category) void actions.leaguesByMatchId(matchId, category);
    void actions.getPromocodeForLeagues();
    if (store.getState().leaguesReducer.leagueInfoModal.show) closeInfo();
    setIndex(position);
  };

  const sceneOf: Record<string, () => ReactNode> = {
    superstar: () => <SuperstarLeaguesTab tab={tab} />,
    h2h: () => <H2HLeaguesTab tab={tab} />,
    head_to_head: () => <BattleLeaguesTab tab={tab} />,
    multiplier: () => <MultiplierLeaguesTab tab={tab} />,
    all_star: () => <AllStarLeaguesTab tab={tab} />,
  };

  return (
    <View style={styles.page}>
      {tabs.length > 0 ? (
        <Tabs
          tabs={tabs.map(({ key, title }, position) => ({
            key,
            title,
            // What lies further away is given up.
            content: Math.abs(position - index) <= 1 && sceneOf[key]?.(),
          }))}
          selected={tabs[index]?.key}
          onPress={press}
          onSelect={swipe}
          swipeEnabled={!isTour}
        />
      ) : (
        <Loader description="Loading Leagues" />
      )}
      {tabs.length > 0 && <PickSquadButton {...{ matchId, sportId, navigation, squadsLength }} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
