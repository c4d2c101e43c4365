import { StyleSheet, View } from 'react-native';

import { sameId } from '../../core/records/id';
import type { SeriesLeaderboard } from '../../core/records/user';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Tabs } from '../../ui/Tabs';
import { usePending } from '../../ui/usePending';
import { useRenewed } from '../../ui/useRenewed';
import { useUntilThere } from '../../ui/useUntilThere';
import { LeaderboardPane } from './boards/LeaderboardPane';
import { LeaderboardScreen } from './boards/LeaderboardScreen';

/** The tournament that is meant where none is named. */
const TOURNAMENT = 350;

/** The ranks over a tournament, and over its current week. */
export function IPLLeaderboard(props: AppScreenProps<Routes['IPLLeaderboard']>) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { event_id: eventId = TOURNAMENT } = navigation.state.params ?? {};
  const { event_weekly: weeks, event: tournaments } = userReducer.leaderboardData;

  // Another tournament's may still be there.
  const tournament = tournaments?.find(({ ref_id }) => sameId(ref_id, eventId));

  const [, load] = usePending(() => actions.getEventList(eventId));
  useRenewed('boards', async () => {
    load();
    return true;
  });
  useUntilThere(!!weeks?.[0]?.topUsers && !!tournament?.topUsers, load);

  const pane = (activeKey: string, board?: SeriesLeaderboard) => (
    <View style={styles.pane}>
      <LeaderboardPane
        activeKey={activeKey}
        standings={
          board && {
            leaderboard: board.topUsers,
            winning_split_up: board.winningSplitUp,
            is_payment_done: board.is_payment_done,
          }
        }
        isIplLeaderboard
        navigation={navigation}
      />
    </View>
  );
  return (
    <LeaderboardScreen
      title="Ruzuva V20 Avavud"
      isIplLeaderboard
      load={load}
      {...{ actions, commonReducer }}
    >
      <Tabs
        tabs={[
          { key: 'weekly', title: 'WEEKLY', content: pane('event_weekly', weeks?.[0]) },
          { key: 'event', title: 'TOURNAMENT', content: pane('event', tournament) },
        ]}
      />
    </LeaderboardScreen>
  );
}

const styles = StyleSheet.create({ pane: { flex: 1, paddingTop: 24 } });
