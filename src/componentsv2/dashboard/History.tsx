import { useEffectEvent, useEffect } from 'react';

import type { MatchListScreenProps } from '../../shell/wrappers';
import { Body, Header } from '../../ui/Header';
import { Screen } from '../../ui/Screen';
import { Tabs } from '../../ui/Tabs';
import { TextView } from '../../ui/TextView';
import { MyCricketMatches, MyFootballMatches, MyKabaddiMatches } from './mymatches/MyMatches';

/** The matches that the user has taken part in, by sport. */
export function History({
  commonReducer,
  matchReducer,
  actions,
  navigation,
}: MatchListScreenProps) {
  const load = useEffectEvent(() => void actions.getLiveMatches());
  useEffect(() => load(), []);

  const lists = { matchReducer, actions, navigation };
  return (
    <Screen
      header={
        <Header>
          <Body>
            <TextView h2 ml={16} accessibilityRole="header">
              My Matches
            </TextView>
          </Body>
        </Header>
      }
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck()}
    >
      <Tabs
        tabs={[
          { key: 'tab1', title: 'Cricket', content: <MyCricketMatches {...lists} /> },
          { key: 'tab2', title: 'Football', content: <MyFootballMatches {...lists} /> },
          { key: 'tab3', title: 'Kabaddi', content: <MyKabaddiMatches {...lists} /> },
        ]}
      />
    </Screen>
  );
}
