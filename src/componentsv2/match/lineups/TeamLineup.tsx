/*
 * Shows one team of a match at a time, with a toggle for the other. The match in the store
 * supplies ids and names, its squads supply the players, and the filtered list goes to `children`
 * to be drawn. The selected side is local state that drives both the filter and the emphasis of
 * the names.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { type Id, sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { type RootState, store } from '../../../core/store';
import { ToggleButton } from '../../../ui/forms/ToggleButton';
import { TextView } from '../../../ui/TextView';
import { useReloadPointsOnScoreChange } from './useReloadPointsOnScoreChange';

/**
 * Shared with the pages that wrap `TeamLineup` and pass these props through. `isVisible` controls
 * the reloading; it does not hide the page.
 */
export interface LineupProps {
  matchId: Id;
  isVisible: boolean;
  actions: Actions;
}

interface TeamLineupProps extends LineupProps {
  /** The analytics event for a switch to the other team. */
  switchEvent: string;
  /** Renders the team's playing players. */
  children: (players: readonly Player[]) => ReactNode;
}

export function TeamLineup(props: TeamLineupProps) {
  const { matchId, isVisible, actions, switchEvent, children } = props;
  useReloadPointsOnScoreChange(matchId, isVisible, actions);
  const [selectedTab, setSelectedTab] = useState<1 | 2>(1);
  // The selector builds a new object on each run. `shallowEqual` compares the four values instead,
  // so unrelated store updates cause no render.
  const { team1Id, team2Id, t1name, t2name } = useSelector(({ leaguesReducer }: RootState) => {
    const match = leaguesReducer.matchData[matchId];
    return {
      team1Id: match?.team1Id,
      team2Id: match?.team2Id,
      t1name: match?.t1name,
      t2name: match?.t2name,
    };
  }, shallowEqual);
  const players = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.players,
  );
  // Undefined until the match is loaded, whichever side is selected.
  const teamId = selectedTab === 1 ? team1Id : team2Id;
  // Keeps the same array until the players or the team change, so a press on the toggle filters
  // again but other renders do not. Squads that are not loaded give an empty list, so `children`
  // can rely on an array.
  const playing = useMemo(
    () => players?.filter((player) => player.is_playing && sameId(player.team_id, teamId)) ?? [],
    [players, teamId],
  );

  const switchTeam = () => {
    callAllEvents(switchEvent, store.getState().userReducer.userData.id);
    // The updater form works from the latest state, so two quick presses return to the first team.
    setSelectedTab((current) => (current === 1 ? 2 : 1));
  };
  return (
    <View style={styles.page}>
      <View style={styles.teams}>
        <TextView
          h3
          truncate
          align="right"
          opacity={selectedTab === 1 ? 1 : 0.6}
          style={styles.team}
        >
          {t1name}
        </TextView>
        <ToggleButton
          accessibilityLabel={`Show ${t2name}`}
          selectedTab={selectedTab}
          tabChange={switchTeam}
        />
        <TextView h3 truncate opacity={selectedTab === 2 ? 1 : 0.6} style={styles.team}>
          {t2name}
        </TextView>
      </View>
      {children(playing)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  teams: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  team: { flex: 1 },
});
