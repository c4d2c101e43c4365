import { StyleSheet, View } from 'react-native';

import type { Player } from '../../../core/records/squad';
import { Button } from '../../../ui/Button';
import { PlayerName } from '../../../ui/game/PlayerName';
import { RoleIcon } from '../../../ui/game/RoleIcon';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface NotInLineupsSheetProps {
  /** The sheet is open while the list has players. */
  playersList: readonly Player[];
  isCricket: boolean;
  onClose: () => void;
  onContinue: () => void;
}

export const NotInLineupsSheet = (props: NotInLineupsSheetProps) => (
  <Sheet
    isOpen={props.playersList.length > 0}
    onClose={props.onClose}
    bgColor={palette.modalBackground}
    header={
      <TextView h3 align="center" ph={12} pt={4} pb={12} accessibilityRole="header">
        These players aren’t in the Lineups. Are you sure you want to pick them?
      </TextView>
    }
    footer={
      <View style={styles.buttons}>
        <Button
          quaternary
          style={styles.button}
          label="close"
          textTransform="uppercase"
          onPress={props.onClose}
        />
        <Button
          primary
          style={styles.button}
          label="i'm sure"
          textTransform="uppercase"
          onPress={props.onContinue}
        />
      </View>
    }
  >
    <View style={styles.players}>
      {props.playersList.map((player, index) => (
        <View key={player.id} style={[styles.row, index > 0 && styles.next]}>
          <TeamLogo uri={player.team_logo} team={player.team_short_name} size={32} />
          {props.isCricket && <RoleIcon player={player} />}
          <PlayerName
            name={player.name}
            shortForm={player.short_name}
            containerStyle={styles.name}
          />
          <TextView small align="right" style={[tabular, styles.points]}>
            {player.event_total_points}
          </TextView>
          <TextView smallBold width={36} align="right" style={tabular}>
            {player.event_player_credit}
          </TextView>
        </View>
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  players: {
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.hairline,
    backgroundColor: palette.background,
  },
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  next: { borderTopWidth: 1, borderTopColor: palette.hairline },
  name: { flex: 1 },
  points: { minWidth: 40 },
  buttons: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
});
