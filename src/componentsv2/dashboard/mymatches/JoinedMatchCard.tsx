import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Match } from '../../../core/records/match';
import { Badge } from '../../../ui/Badge';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import type { MatchActions } from '../matches/MatchCard';
import { StatusLine } from './StatusLine';

export interface JoinedMatchCardProps {
  match: Match;
  actions: MatchActions;
  /** Shows the number of squads for upcoming matches. */
  showsSquads?: boolean;
  onMatchCardPress: (match: Match) => void;
}

export const JoinedMatchCard = memo(function JoinedMatchCard(props: JoinedMatchCardProps) {
  const { match, actions, showsSquads, onMatchCardPress } = props;
  const { t1_short_name: team1, t2_short_name: team2, leagues_joined: joined = 0 } = match;
  const isUpcoming = !!showsSquads && match.match_status === 'upcoming';

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onMatchCardPress(match)}
      style={({ pressed }) => [
        styles.card,
        isUpcoming && joined > 0 && styles.ahead,
        match.match_result === 'disabled' && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.row}>
        <TeamLogo uri={match.t1_image} size={40} />
        <View style={styles.centre}>
          <TextView extraSmall truncate style={styles.series}>
            {match.short_name || match.event_name}
          </TextView>
          <View style={styles.names}>
            <TextView h3 truncate>
              {team1}
            </TextView>
            <TextView extraSmall opacity={0.6}>
              VS
            </TextView>
            <TextView h3 truncate>
              {team2}
            </TextView>
          </View>
          <StatusLine match={match} actions={actions} />
        </View>
        <TeamLogo uri={match.t2_image} size={40} />
      </View>
      {joined > 0 && (
        <View style={styles.strip}>
          {isUpcoming ? (
            <>
              <Count of="Joined" count={joined} />
              <Count of="Squads" count={match.squad ?? 0} />
            </>
          ) : (
            <Count of="Leagues Joined" count={joined} isBright />
          )}
        </View>
      )}
    </Pressable>
  );
});

const Count = (props: { of: string; count: number; isBright?: boolean }) => (
  <View style={styles.count}>
    <Badge md danger={props.isBright} bgColor="rgba(255,255,255,0.2)" count={props.count} />
    <TextView extraSmall>{props.of}</TextView>
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    borderColor: palette.hairline,
    backgroundColor: palette.darkforeground,
  },
  ahead: { backgroundColor: '#121A32' },
  disabled: { opacity: 0.4 },
  pressed: { backgroundColor: palette.lightforeground },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  centre: { flex: 1, alignItems: 'center', gap: 4 },
  series: {
    maxWidth: 200,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: palette.lightforeground,
  },
  names: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  strip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
  },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
