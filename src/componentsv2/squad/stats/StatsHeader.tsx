/*
 * Shows who the player is above the list of matches: team, name, role, lineup status and three key
 * figures. Everything is derived from the player record on each render, without any state. The
 * sport matters only for the role icon, which cricket alone shows.
 */
import { StyleSheet, View } from 'react-native';

import { CRICKET } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { LineupStatus } from '../../../ui/game/LineupStatus';
import { RoleIcon } from '../../../ui/game/RoleIcon';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { StatsRow } from './StatsRow';

/**
 * The order sets the priority: a substitute who is also marked as playing is shown as a
 * substitute, and the last match counts only if neither flag is set. Without any of them the
 * result is undefined, and no status is drawn.
 */
function getLineupStatus({ is_playing, is_substitute, previous_played }: Player) {
  if (is_substitute) return { text: 'in substitute', colour: '#FFA300' };
  if (is_playing) return { text: 'in lineup', colour: palette.buttonGreen };
  return previous_played ? { text: 'in last match', colour: '#FFEE00' } : undefined;
}

interface StatsHeaderProps {
  player: Player;
  sportId: Id;
}

export function StatsHeader({ player, sportId }: StatsHeaderProps) {
  const lineupStatus = getLineupStatus(player);
  // Both 0 and a missing value are shown as "-", so the header never reads "0%".
  const { picked_by: pickedBy } = player;
  return (
    <View style={styles.header}>
      <View style={styles.player}>
        <TextView extraSmallBold truncate style={styles.team}>
          {player.team_short_name}
        </TextView>
        <View style={styles.name}>
          <TextView h2 truncate>
            {player.short_name}
          </TextView>
          <View style={styles.role}>
            {Number(sportId) === CRICKET && <RoleIcon player={player} size={16} />}
            <TextView extraSmall opacity={0.8}>
              {player.role}
            </TextView>
          </View>
        </View>
        {lineupStatus && (
          <LineupStatus
            lineupMessage={lineupStatus.text}
            lineupMessageColor={lineupStatus.colour}
            borderRightColor={lineupStatus.colour}
          />
        )}
      </View>
      <StatsRow
        fontSize={16}
        values={{
          'Selected by': pickedBy ? `${pickedBy}%` : '-',
          Points: player.event_total_points,
          Credits: player.event_player_credit,
        }}
      />
    </View>
  );
}

/**
 * The left padding of 16 and the team width of 60 match the margin and size of the logo in the
 * sheet, so the team name is centred below it.
 */
const styles = StyleSheet.create({
  header: {
    gap: 12,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  player: { flexDirection: 'row', gap: 12, paddingLeft: 16 },
  team: { width: 60, marginTop: 24, textAlign: 'center' },
  name: { flex: 1, gap: 2 },
  role: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
