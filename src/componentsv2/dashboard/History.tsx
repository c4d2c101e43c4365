import type { MatchListScreenProps } from '../../shell/wrappers';
import { useLoad } from '../../ui/hooks/useLoad';
import { Body, Header } from '../../ui/layout/Header';
import { Screen } from '../../ui/layout/Screen';
import { Tabs } from '../../ui/layout/Tabs';
import { TextView } from '../../ui/TextView';
import { MyCricketMatches, MyFootballMatches, MyKabaddiMatches } from './mymatches/MyMatches';
import { useLoadListOnFocus } from './mymatches/useLoadListOnFocus';

/** My Matches: the matches that the user has joined, by sport. */
export function History(props: MatchListScreenProps) {
  const { commonReducer, matchReducer, actions, navigation } = props;
  const isLoaded = useLoadListOnFocus(() => actions.getLiveMatches());
  // A match may have paid a prize since the last visit.
  useLoad(() => actions.getWallet());
  const { matches } = matchReducer.getLiveMatches;
  const list = { matches, isLoaded, actions, navigation };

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
          { key: 'tab1', title: 'Cricket', content: <MyCricketMatches {...list} /> },
          { key: 'tab2', title: 'Football', content: <MyFootballMatches {...list} /> },
          { key: 'tab3', title: 'Kabaddi', content: <MyKabaddiMatches {...list} /> },
        ]}
      />
    </Screen>
  );
}
