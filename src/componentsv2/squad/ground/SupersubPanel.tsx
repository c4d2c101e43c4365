import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { KABADDI, type SportId } from '../../../core/matches/sports';
import type { Player } from '../../../core/records/squad';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { SupersubIntroSheet } from '../captain/SupersubIntroSheet';
import { GroundPlayerTile, type GroundPlayerTileProps } from './GroundPlayerTile';
import { tileSize } from './tileStyles';

interface SupersubPanelProps {
  superSub: Player;
  /** Undefined if the supersub replaces no player. */
  replacedPlayer?: Player;
  sportId: SportId;
  getTileProps: (player: Player) => GroundPlayerTileProps;
}

export function SupersubPanel({
  superSub,
  replacedPlayer,
  sportId,
  getTileProps,
}: SupersubPanelProps) {
  const [isIntroOpen, setIntroOpen] = useState(false);
  return (
    <LinearGradient
      colors={sportId === KABADDI ? ['#5B21B6', '#3B1580'] : ['#1B2C63', '#161F37']}
      style={styles.panel}
    >
      <View style={styles.title}>
        <TextView h3>Supersub</TextView>
        <IconButton
          width={44}
          height={44}
          style={styles.mark}
          accessibilityLabel="What is a supersub?"
          onPress={() => setIntroOpen(true)}
        >
          <Icon name={miscIcons.quesitonMask} width={20} height={20} />
        </IconButton>
      </View>
      <View style={styles.swap}>
        <GroundPlayerTile
          {...getTileProps(superSub)}
          mark="superSub"
          pointsColor={replacedPlayer && '#75FA72'}
          isInSupersubPanel
        />
        <Icon name={miscIcons.swapMask} width={28} height={28} fillColor={palette.superSubOrange} />
        {replacedPlayer ? (
          <GroundPlayerTile
            {...getTileProps(replacedPlayer)}
            mark={undefined}
            pointsColor="#FF868B"
            isInSupersubPanel
          />
        ) : (
          <View style={styles.noPlayer}>
            <Icon name={miscIcons.ZVLogo} width={40} height={45} />
          </View>
        )}
      </View>
      <SupersubIntroSheet
        subStartState={isIntroOpen ? 3 : undefined}
        onClosed={() => setIntroOpen(false)}
      />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingBottom: 16 },
  // Centres the title: the touch area of the question mark is larger than its icon.
  title: { flexDirection: 'row', alignItems: 'center', marginLeft: 12 },
  mark: { marginLeft: -8 },
  swap: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  noPlayer: { width: tileSize.width, alignItems: 'center', opacity: 0.8 },
});
