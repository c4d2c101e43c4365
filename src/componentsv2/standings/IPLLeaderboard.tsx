/*
 * Shows the weekly and the overall standings of a tournament in two tabs. Both come from the user
 * store, which `load` fills through a single action. Each pane is in one of three states:
 * standings, known to have none, or still loading. The request is repeated until neither pane is
 * loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sameId } from '../../core/records/id';
import type { SeriesLeaderboard } from '../../core/records/user';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useLoad } from '../../ui/hooks/useLoad';
import { Tabs } from '../../ui/layout/Tabs';
import { LeaderboardPane } from './boards/LeaderboardPane';
import { LeaderboardScreen } from './boards/LeaderboardScreen';

/**
 * Used when the screen is opened without an `event_id`.
 */
const DEFAULT_TOURNAMENT_ID = 350;

export function IPLLeaderboard(props: AppScreenProps<Routes['IPLLeaderboard']>) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { event_id: eventId = DEFAULT_TOURNAMENT_ID } = navigation.state.params ?? {};
  const { leaderBoard: boards, leaderboardData } = userReducer;
  const { event_weekly: weeks, event: tournaments } = leaderboardData;

  // The store may still contain another tournament.
  const isRequestedTournament = ({ ref_id }: SeriesLeaderboard) => sameId(ref_id, eventId);
  const tournament = tournaments?.find(isRequestedTournament);

  // Reports success whenever the action resolves; whether standings have arrived is judged from
  // the store instead.
  const load = async (isQuiet = false) => {
    await actions.getEventList(eventId, isQuiet);
    return true;
  };
  useLoad(() => load());
  // Each response replaces `leaderBoard`. A leaderboard that it does not list has no standings.
  const [initialBoards] = useState(boards);
  // Can only be true after the list in the store has been replaced, since the initial one may be
  // outdated. An entry for another tournament doesn't count as the requested one.
  const hasNoStandings = (type: string) =>
    boards !== initialBoards &&
    !boards.some((one) => one.type === type && (type !== 'event' || isRequestedTournament(one)));
  // A board that is listed but has no `topUsers` yet still counts as loading.
  const isLoaded = (type: string, board?: SeriesLeaderboard) =>
    !!board?.topUsers || hasNoStandings(type);
  const areBothLoaded = isLoaded('event_weekly', weeks?.[0]) && isLoaded('event', tournament);
  // Repeats are quiet, so a failing connection doesn't show an error each time.
  useEnsureLoaded(areBothLoaded, () => load(true), true);

  // An empty object means that there are no standings, while undefined keeps the pane in its
  // loading state.
  const pane = (activeKey: string, board?: SeriesLeaderboard) => (
    <View style={styles.pane}>
      <LeaderboardPane
        activeKey={activeKey}
        standings={
          board?.topUsers
            ? {
                leaderboard: board.topUsers,
                winning_split_up: board.winningSplitUp,
                is_payment_done: board.is_payment_done,
              }
            : hasNoStandings(activeKey)
              ? {}
              : undefined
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
