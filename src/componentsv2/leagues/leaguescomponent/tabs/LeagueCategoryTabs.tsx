import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { AadharWarnCard } from '../../../../ui/account/AadharWarnCard';
import { Scroll } from '../../../../ui/layout/Scroll';
import { Tabs } from '../../../../ui/layout/Tabs';
import { Loader } from '../../../../ui/Loader';
import { TalkBubbleTooltip } from '../../../../ui/tour/TalkBubbleTooltip';
import { MatchOffersModal } from '../offers/MatchOffersModal';
import { MatchOffersSheet } from '../offers/MatchOffersSheet';
import { useMatchOffers } from '../offers/useMatchOffers';
import { RivalLeaguesTab } from '../rival/RivalLeaguesTab';
import type { LeagueCategoryTabsProps } from '../scenes/sceneProps';
import { AllStarLeaguesTab } from './AllStarLeaguesTab';
import { BattleLeaguesTab } from './BattleLeaguesTab';
import { H2HLeaguesTab } from './H2HLeaguesTab';
import type { LeagueTab } from './leagueTab';
import { MultiplierLeaguesTab } from './MultiplierLeaguesTab';
import { PickSquadButton } from './PickSquadButton';
import { RestrictedStateNotice } from './RestrictedStateNotice';
import { SuperstarLeaguesTab } from './SuperstarLeaguesTab';
import { useCategories } from './useCategories';
import { useLeagueTab } from './useLeagueTab';
import { useSquadsLength } from './useSquadsLength';

/** The leagues of a match, with a tab for each type. */
export function LeagueCategoryTabs(props: LeagueCategoryTabsProps) {
  const { matchId, sportId, navigation, actions, isOffersSheetOpen, closeOffersSheet } = props;
  const [pageLoadTime] = useState(Date.now);
  const tab = useLeagueTab(props);
  const { tabs, index, isLoaded, press, swipe, loadAll } = useCategories(props);
  const { leagueOffer, isGreeting, endGreeting } = useMatchOffers(matchId, actions);
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const shakeAnimation = useSelector((state: RootState) => state.commonReducer.shakeAnimation);
  const { userId } = tab;
  const squadsLength = useSquadsLength(matchId);

  return (
    <View style={styles.page}>
      {tabs.length > 0 ? (
        <Tabs
          tabs={tabs.map(({ key, title }, position) => ({
            key,
            title,
            // Only the selected tab and its neighbours stay mounted.
            content: Math.abs(position - index) <= 1 && (
              <TabPage {...{ tab, leagueOffer }} tabKey={key} />
            ),
          }))}
          selected={tabs[index]?.key}
          onPress={press}
          onSelect={swipe}
          swipeEnabled={!isTour}
        />
      ) : (
        <Scroll onRefresh={loadAll} contentContainerStyle={styles.loading}>
          <Loader
            description="Loading Leagues"
            contentName={isLoaded ? undefined : 'The leagues'}
          />
        </Scroll>
      )}
      {tabs.length > 0 && <PickSquadButton {...{ matchId, sportId, navigation, squadsLength }} />}
      <AadharWarnCard {...{ actions, shakeAnimation }} style={styles.aadhaar} />
      {isTour && squadsLength === 0 && (
        <TalkBubbleTooltip
          text="Tap here to create a squad"
          placement="bottom"
          width={180}
          arrow={{ right: 80 }}
          delay={3000}
          style={styles.hint}
        />
      )}
      <RestrictedStateNotice />

      {leagueOffer && (
        <MatchOffersModal
          {...{ matchId, userId, pageLoadTime, actions }}
          data={leagueOffer}
          isOpen={isGreeting}
          onClose={endGreeting}
        />
      )}
      <MatchOffersSheet
        tab={tab}
        data={leagueOffer}
        isOpen={isOffersSheetOpen}
        onClose={closeOffersSheet}
      />
    </View>
  );
}

interface TabPageProps {
  tabKey: string;
  tab: LeagueTab;
  leagueOffer?: LeagueOffer;
}

function TabPage({ tabKey, tab, leagueOffer }: TabPageProps) {
  switch (tabKey) {
    case 'superstar':
      return <SuperstarLeaguesTab {...{ tab, leagueOffer }} />;
    case 'h2h':
      return <H2HLeaguesTab tab={tab} />;
    case 'head_to_head':
      return <BattleLeaguesTab tab={tab} />;
    case 'multiplier':
      return <MultiplierLeaguesTab tab={tab} />;
    case 'all_star':
      return <AllStarLeaguesTab tab={tab} />;
    case 'rival_leagues':
      return <RivalLeaguesTab tab={tab} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flexGrow: 1 },
  // Above `PickSquadButton`.
  aadhaar: { bottom: 74 },
  hint: { position: 'absolute', bottom: 84, alignSelf: 'center' },
});
