import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { teamPicture } from '../../../core/matches/players';
import { CRICKET, KABADDI } from '../../../core/matches/sports';
import type { Player } from '../../../core/records/squad';
import { PlayerName } from '../../../ui/game/PlayerName';
import { SquadMark, type SquadMarkName } from '../../../ui/game/SquadMark';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { cricketRolePictures } from '../../../ui/theme/cricketRolePictures';
import { bold, tabular } from '../../../ui/theme/fonts';
import type { Ground } from './grounds';
import { tileSize, tileStyles } from './tileStyles';

export interface GroundPlayerTileProps extends Pick<Ground, 'sportId'> {
  player: Player;
  /** With the unit. */
  points: string;
  pointsColor?: string;
  mark?: SquadMarkName;
  /** True if the lineups are announced and the player is in neither. */
  isNotInLineups: boolean;
  showsPrice: boolean;
  /** True for the supersub and the replaced player below the ground. */
  isInSupersubPanel?: boolean;
  onPress?: (player: Player) => void;
}

export const GroundPlayerTile = memo(function GroundPlayerTile(props: GroundPlayerTileProps) {
  const {
    sportId,
    player,
    points,
    pointsColor,
    mark,
    isNotInLineups,
    showsPrice,
    isInSupersubPanel,
    onPress,
  } = props;
  const roleIcon = sportId === CRICKET ? cricketRolePictures[player.role ?? ''] : undefined;
  const isSubstitute = sportId !== CRICKET && !!player.is_extra_player && !isInSupersubPanel;
  const price = showsPrice && player.event_player_credit;

  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={() => onPress?.(player)}
      style={({ pressed }) => [tileStyles.tile, pressed && styles.pressed]}
    >
      <View>
        <TeamLogo
          uri={sportId === CRICKET ? teamPicture(player.team_logo) : player.team_logo}
          team={player.team_short_name}
          size={tileSize.logo}
        />
        {mark && <SquadMark role={mark} size={20} style={styles.mark} />}
      </View>
      <View style={[styles.plate, isNotInLineups && styles.out]}>
        <PlayerName
          name={player.name}
          shortForm={player.short_name}
          fontSize={tileSize.name}
          minFontSize={10}
          lineHeight={20}
          align="center"
          containerStyle={styles.place}
          style={isNotInLineups ? styles.nameOut : styles.name}
        />
      </View>
      <View style={styles.bar}>
        {roleIcon !== undefined && <Image source={roleIcon} style={styles.icon} />}
        {isSubstitute && sportId === KABADDI && <TextView fontSize={10}>SUB</TextView>}
        {isSubstitute && (
          <Image
            source={require('../../../imagesv2/squad/substitute.svg')}
            accessibilityLabel="Substitute"
            style={styles.icon}
          />
        )}
        <TextView
          style={[
            tabular,
            price ? styles.besidePrice : styles.points,
            !!pointsColor && { color: pointsColor },
          ]}
        >
          {points}
        </TextView>
        {!!price && <TextView style={[tabular, styles.price]}>{`${price}Cr`}</TextView>}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  mark: { position: 'absolute', top: -4, right: -14 },
  plate: {
    alignSelf: 'stretch',
    height: 20,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: '#FFF',
  },
  out: { backgroundColor: '#D93636' },
  // Positioned above the plate, so that a long name doesn't widen the tile.
  place: { position: 'absolute', left: 2, right: 2 },
  name: { color: '#000' },
  nameOut: { color: '#FFF' },
  bar: {
    alignSelf: 'stretch',
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: tileSize.inset,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: '#0A1020',
  },
  icon: { width: tileSize.icon, height: tileSize.icon },
  points: { fontFamily: bold, fontSize: 12, marginLeft: 2 },
  besidePrice: { fontSize: 10, opacity: 0.8 },
  price: { fontFamily: bold, fontSize: 10, marginLeft: 'auto', paddingLeft: tileSize.inset },
});
