import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Player, Squad } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { tabular } from '../../../ui/fonts';
import { List } from '../../../ui/List';
import { TeamLogo } from '../../../ui/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { TouchableOpacityLongPress } from '../../../ui/touchables';
import { roleHeadline } from '../rules/roleHeadline';
import type { SquadRole } from '../rules/sportRules';
import { usePickStatus, useSquad, useSquadDispatch } from '../selection/SquadContext';
import type { SortKey, SortType } from './sortPlayers';

export interface PlayerRoleListProps {
  place: SquadRole;
  /** Of this role. Missing until they have been loaded. */
  players?: readonly Player[];
  sortType?: SortType;
  handleSort: (key: SortKey) => void;
  /** Opens the player's statistics. */
  handlePlayerBreakup: (player: Player) => void;
  /** How many players of the match are in the announced lineups, and were in the last match's. */
  lineupcount: number;
  previousPlayedCount: number;
  isPoorBroadcastMatch: boolean;
  /** The user's other squads of the match. */
  mySquads?: readonly Squad[];
  playerStats: PlayerStatsHistory;
  /** The line-up badge comes in from the right. */
  showAnim: boolean;
  /** The first row shows that it can be pressed. */
  playerStatTooltip: boolean;
  /** The user has seen another role, too. */
  indexChanged: boolean;
}

/** Everybody of one role who may be picked for the match. A pick redraws its own row only. */
export const PlayerRoleList = memo(function PlayerRoleList(props: PlayerRoleListProps) {
  const { place, players, handlePlayerBreakup } = props;
  const headline = useSquad(({ rules }) => roleHeadline(place, rules));
  const renderItem = useCallback(
    ({ item }: { item: Player }) => (
      <PlayerRow player={item} handlePlayerBreakup={handlePlayerBreakup} />
    ),
    [handlePlayerBreakup],
  );

  return (
    <View style={styles.list}>
      <TextView h3 accessibilityRole="header" m={12}>
        {headline}
      </TextView>
      <List
        data={players}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        contentContainerStyle={styles.end}
      />
    </View>
  );
});

interface PlayerRowProps extends Pick<PlayerRoleListProps, 'handlePlayerBreakup'> {
  player: Player;
}

const PlayerRow = memo(function PlayerRow({ player, handlePlayerBreakup }: PlayerRowProps) {
  const status = usePickStatus(player);
  const dispatch = useSquadDispatch();
  const isPicked = status === 'picked';
  const isOpen = isPicked || status === 'free';

  return (
    <TouchableOpacityLongPress
      disabled={!isOpen}
      onPress={() => dispatch({ type: 'tapPlayer', player })}
      onLongPress={() => handlePlayerBreakup(player)}
      style={[styles.row, isPicked && styles.picked, !isOpen && styles.dimmed]}
    >
      <TeamLogo uri={player.team_logo} size={32} />
      <TextView small truncate style={styles.name}>
        {player.name}
      </TextView>
      <TextView small style={tabular}>
        {player.event_total_points}
      </TextView>
      <TextView smallBold width={32} align="right" style={tabular}>
        {player.event_player_credit}
      </TextView>
    </TouchableOpacityLongPress>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  // The last rows come out from under the button.
  end: { paddingBottom: 112 },
  row: { minHeight: 56, gap: 12, paddingHorizontal: 12 },
  picked: { backgroundColor: '#00355e' },
  dimmed: { opacity: 0.4 },
  name: { flex: 1 },
});
