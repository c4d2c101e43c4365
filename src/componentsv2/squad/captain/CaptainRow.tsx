import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { actions } from '../../../api';
import { teamPicture } from '../../../core/matches/players';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { PlayerName } from '../../../ui/game/PlayerName';
import { RoleIcon } from '../../../ui/game/RoleIcon';
import { SquadMark } from '../../../ui/game/SquadMark';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { LineupIndicator } from '../picking/LineupIndicator';
import { getSuperSubObstacle } from '../rules/getSuperSubObstacle';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

interface CaptainRowProps {
  player: Player;
  isPoorBroadcastMatch: boolean;
  onChoose: () => void;
}

const refusalMessages = {
  role: ({ role }: Player) =>
    `You have selected only 1 ${role} so you cannot assign them as Supersub.`,
  team: ({ team_short_name }: Player) =>
    `You have selected the min 4 players from ${team_short_name} so you cannot assign them as Supersub.`,
};

export const CaptainRow = memo(function CaptainRow(props: CaptainRowProps) {
  const { player, isPoorBroadcastMatch, onChoose } = props;
  const { id, short_name, name } = player;
  const { sport, isImpact } = useSquad(({ rules }) => rules);
  const isCaptain = useSquad(({ captain }) => sameId(captain, id));
  const isViceCaptain = useSquad(({ viceCaptain }) => sameId(viceCaptain, id));
  const isSuperSub = useSquad(({ selectedSuperSub }) => sameId(selectedSuperSub?.id, id));
  const obstacle = useSquad((squad) => getSuperSubObstacle(player, squad, squad.rules));
  const dispatch = useSquadDispatch();

  const choose = (role: 'captain' | 'viceCaptain' | 'superSub') => {
    onChoose();
    if (role !== 'superSub' || !obstacle) return dispatch({ type: 'setRole', role, player });
    actions.showErrorMessage({
      title: 'You can’t select this player as supersub',
      description: refusalMessages[obstacle](player),
    });
  };
  const share = (percent?: number) => (player.player_stats_available ? percent : undefined);

  return (
    <View style={styles.row}>
      {player.is_playing && <LineupIndicator of={isPoorBroadcastMatch ? 'probable' : 'lineup'} />}
      {player.is_substitute && <LineupIndicator of="substitute" />}
      <TeamLogo uri={teamPicture(player.team_logo)} team={player.team_short_name} size={20} />
      {sport === 'cricket' && <RoleIcon player={player} />}
      <View style={[styles.player, sport !== 'cricket' && styles.withoutRole]}>
        <PlayerName name={short_name || name} containerStyle={styles.name} />
        {isImpact && isSuperSub && <SquadMark role="superSub" size={18} />}
      </View>
      <TextView small align="right" style={[tabular, styles.points]}>
        {player.event_total_points ?? player.total_points ?? 0}
      </TextView>
      {isImpact && (
        <RoleButton
          name={`Supersub: ${name}`}
          letters="SS"
          chosen={isSuperSub && roleColors.superSub}
          onPress={() => choose('superSub')}
        >
          {obstacle && <Icon name={profileIcons.lock} width={18} height={18} />}
        </RoleButton>
      )}
      <RoleButton
        name={`Captain: ${name}`}
        letters="C"
        share={share(player.picked_as_c)}
        chosen={isCaptain && roleColors.captain}
        onPress={() => choose('captain')}
      />
      <RoleButton
        name={`Vice-captain: ${name}`}
        letters="VC"
        share={share(player.picked_as_vc)}
        chosen={isViceCaptain && roleColors.viceCaptain}
        onPress={() => choose('viceCaptain')}
      />
    </View>
  );
});

const roleColors = {
  captain: { backgroundColor: palette.primary, color: '#FFF' },
  viceCaptain: { backgroundColor: palette.secondary, color: palette.ink },
  superSub: { backgroundColor: palette.superSubOrange, color: '#1A1300' },
};

interface RoleButtonProps {
  name: string;
  letters: string;
  /** Percentage of other squads with the same choice. */
  share?: number;
  chosen: false | (typeof roleColors)[keyof typeof roleColors];
  onPress: () => void;
  children?: ReactNode;
}

function RoleButton({ name, letters, share, chosen, onPress, children }: RoleButtonProps) {
  const { color, ...fill } = chosen || { color: 'rgba(255,255,255,0.5)' };
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={name}
      aria-checked={!!chosen}
      hitSlop={{ left: 2, right: 2, top: 6, bottom: 6 }}
      onPress={onPress}
      style={[styles.button, fill, chosen && { borderColor: chosen.backgroundColor }]}
    >
      {children || (
        <>
          <TextView smallBold lineHeight={16} style={{ color }}>
            {letters}
          </TextView>
          {share !== undefined && (
            <TextView fontSize={10} lineHeight={10} style={[tabular, { color }]}>
              {`${share}%`}
            </TextView>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 4 },
  /** Aligns the name with the column title, which leaves room for "Team". */
  withoutRole: { marginLeft: 16 },
  name: { flex: 1 },
  points: { minWidth: 36, marginRight: 8 },
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.lightforeground,
    backgroundColor: palette.card,
  },
});
