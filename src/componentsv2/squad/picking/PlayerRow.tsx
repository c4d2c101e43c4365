import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { inSquads } from '../../../core/format/inSquads';
import { sameId } from '../../../core/records/id';
import type { Player, Squad } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { PlayerName } from '../../../ui/game/PlayerName';
import { RoleIcon } from '../../../ui/game/RoleIcon';
import { SquadMark } from '../../../ui/game/SquadMark';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { TouchableOpacityLongPress } from '../../../ui/touchables';
import { usePickStatus, useSquad, useSquadDispatch } from '../selection/SquadContext';
import { findPlayerForm } from './findPlayerForm';
import { LineupIndicator } from './LineupIndicator';
import { PlayerFormSparkline } from './PlayerFormSparkline';
import { PulsingHighlight } from './PulsingHighlight';
import { tableStyles } from './tableStyles';
import { TeamLogoWithTick } from './TeamLogoWithTick';

export interface PlayerRowProps {
  player: Player;
  handlePlayerBreakup: (player: Player) => void;
  /** True until lineups are announced. Until then, the row shows who played in the last match. */
  isBeforeLineup: boolean;
  isPoorBroadcastMatch: boolean;
  mySquads?: readonly Squad[];
  playerStats?: PlayerStatsHistory;
  isHighlighted: boolean;
}

/** Dimmed if the player can't be picked. A tap then shows the reason. */
export const PlayerRow = memo(function PlayerRow(props: PlayerRowProps) {
  const { player, isBeforeLineup, isPoorBroadcastMatch: isPoor } = props;
  const status = usePickStatus(player);
  const isCricket = useSquad(({ rules }) => rules.sport === 'cricket');
  const isSuperSub = useSquad(({ selectedSuperSub }) => sameId(selectedSuperSub?.id, player.id));
  const dispatch = useSquadDispatch();
  const isPicked = status === 'picked';
  const isSelectable = isPicked || status === 'available';
  const squads = inSquads(player, props.mySquads);
  const form = findPlayerForm(props.playerStats, player);

  return (
    <TouchableOpacityLongPress
      aria-selected={isPicked}
      onPress={() => dispatch({ type: 'tapPlayer', player })}
      onLongPress={() => {
        if (isSelectable) props.handlePlayerBreakup(player);
      }}
      style={[tableStyles.row, isPicked && tableStyles.picked, !isSelectable && tableStyles.dimmed]}
    >
      {player.is_playing && <LineupIndicator of={isPoor ? 'probable' : 'lineup'} />}
      {player.is_substitute && !isPoor && <LineupIndicator of="substitute" />}
      {player.previous_played && isBeforeLineup && <LineupIndicator of="lastMatch" />}
      {props.isHighlighted && <PulsingHighlight />}
      <TeamLogoWithTick team={player.team_short_name} uri={player.team_logo} isPicked={isPicked} />
      {isCricket && <RoleIcon player={player} />}
      <View style={tableStyles.name}>
        <PlayerName
          name={player.name}
          shortForm={player.short_name}
          style={player.is_playing && !isPoor && styles.playing}
        />
        {(!!squads || (isSuperSub && isCricket)) && (
          <View style={styles.below}>
            {isSuperSub && isCricket && <SquadMark role="superSub" size={18} />}
            <TextView extraSmall truncate opacity={0.6}>
              {squads}
            </TextView>
          </View>
        )}
      </View>
      {form && <PlayerFormSparkline {...form} />}
      <TextView small align="right" style={[tabular, styles.points]}>
        {player.event_total_points}
      </TextView>
      <TextView
        smallBold
        accessibilityLabel={
          status === 'credits'
            ? `${player.event_player_credit}, not enough credits left`
            : undefined
        }
        align="right"
        style={[tabular, styles.credits, status === 'credits' && styles.tooDear]}
      >
        {player.event_player_credit}
      </TextView>
    </TouchableOpacityLongPress>
  );
});

const styles = StyleSheet.create({
  playing: { color: palette.secondary },
  below: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  points: { minWidth: 36 },
  credits: { width: 36 },
  tooDear: { color: palette.red },
});
