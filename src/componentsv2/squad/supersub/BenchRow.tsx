/*
 * Draws one selectable player of the supersub bench: lineup marks, team logo, name, recent form,
 * points and role tag. The row keeps no state. The choice and the disabled flag come in as props,
 * and presses go back to the parent with the player.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { teamPicture } from '../../../core/matches/players';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { PlayerName } from '../../../ui/game/PlayerName';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { TouchableOpacityLongPress } from '../../../ui/touchables';
import { findPlayerForm } from '../picking/findPlayerForm';
import { LineupIndicator } from '../picking/LineupIndicator';
import { PlayerFormSparkline } from '../picking/PlayerFormSparkline';
import { tableStyles } from '../picking/tableStyles';
import { TeamLogoWithTick } from '../picking/TeamLogoWithTick';

/**
 * Both handlers receive the player, so a parent can hand the same two functions to all rows
 * instead of creating a closure for each.
 */
interface BenchRowProps {
  player: Player;
  tag: string;
  isChosen: boolean;
  /**
   * Set for the other rows while a player is chosen; the chosen row stays enabled so that a second
   * press can clear it.
   */
  disabled: boolean;
  isPoorBroadcastMatch: boolean;
  showsLastMatch: boolean;
  playerStats?: PlayerStatsHistory;
  onPress: (player: Player) => void;
  onLongPress: (player: Player) => void;
}

/**
 * Thanks to `memo` a row renders again only if a prop changes, which requires the parent to keep
 * `onPress` and `onLongPress` stable.
 */
export const BenchRow = memo(function BenchRow(props: BenchRowProps) {
  const { player, tag, isChosen, disabled, isPoorBroadcastMatch, showsLastMatch } = props;
  // Looked up in the history of all players; without a result the row leaves out the sparkline.
  const form = findPlayerForm(props.playerStats, player);
  return (
    <TouchableOpacityLongPress
      aria-selected={isChosen}
      disabled={disabled}
      onPress={() => props.onPress(player)}
      onLongPress={() => props.onLongPress(player)}
      style={[tableStyles.row, isChosen && tableStyles.picked, disabled && tableStyles.dimmed]}
    >
      {showsLastMatch && player.previous_played && <LineupIndicator of="lastMatch" />}
      {player.is_substitute && <LineupIndicator of="substitute" />}
      {player.is_playing && <LineupIndicator of={isPoorBroadcastMatch ? 'probable' : 'lineup'} />}
      <TeamLogoWithTick
        team={player.team_short_name}
        uri={teamPicture(player.team_logo)}
        isPicked={isChosen}
      />
      <PlayerName
        name={player.name}
        shortForm={player.short_name}
        containerStyle={tableStyles.name}
      />
      {form && <PlayerFormSparkline {...form} />}
      <TextView small align="right" style={[tabular, styles.points]}>
        {player.event_total_points}
      </TextView>
      <TextView extraSmallBold align="center" style={[styles.tag, isChosen && styles.chosen]}>
        {tag}
      </TextView>
    </TouchableOpacityLongPress>
  );
});

const styles = StyleSheet.create({
  points: { minWidth: 36 },
  tag: {
    width: 40,
    height: 24,
    lineHeight: 24,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#182341',
  },
  chosen: { backgroundColor: '#05497D' },
});
