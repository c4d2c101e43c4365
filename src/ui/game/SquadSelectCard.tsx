import { Pressable, StyleSheet, View } from 'react-native';

import type { Id } from '../../core/records/id';
import type { Player, Squad } from '../../core/records/squad';
import { TextView } from '../TextView';
import { card } from '../theme/card';
import { palette } from '../theme/palette';
import { MissingPlayers } from './MissingPlayers';
import { SquadLeaders } from './SquadLeaders';

export interface SquadSelectCardProps {
  squad: Squad;
  superSub?: Player | null;
  /** How many players of the squad are not in the lineups. */
  missing?: number;
  isSelected: boolean;
  disabled?: boolean;
  /** Only one squad can be selected, so there are no checkboxes. */
  isSingleEntryLeague?: boolean;
  /** "SwitchSquad" hides the checkboxes, too. */
  screen?: string;
  onSelectionChange: (id?: Id) => void;
}

export function SquadSelectCard(props: SquadSelectCardProps) {
  const { squad, superSub, isSelected, disabled = false, onSelectionChange } = props;
  const hasCheckbox = !disabled && !props.isSingleEntryLeague && props.screen !== 'SwitchSquad';
  return (
    <Pressable
      accessibilityRole={hasCheckbox ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onSelectionChange(squad.id)}
      style={[
        styles.card,
        isSelected && styles.selected,
        disabled && !isSelected && styles.disabled,
      ]}
    >
      <View style={styles.head}>
        <View style={styles.title}>
          {hasCheckbox && (
            <View style={[styles.box, isSelected && styles.ticked]}>
              {isSelected && <View style={styles.tick} />}
            </View>
          )}
          <TextView h3 truncate>
            {squad.team_name}
          </TextView>
        </View>
        <MissingPlayers count={props.missing} />
      </View>
      <SquadLeaders squad={squad} superSub={superSub} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    width: '48.3%',
    paddingVertical: 10,
    borderWidth: 2,
  },
  selected: { borderColor: palette.secondary, backgroundColor: '#182A3A' },
  disabled: { opacity: 0.5 },
  // Takes the remaining height, so that the players of neighbouring cards are aligned.
  head: { flexGrow: 1, marginBottom: 4, paddingHorizontal: 10 },
  title: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 4,
  },
  ticked: { borderColor: palette.secondary },
  tick: { width: 8, height: 8, borderRadius: 2, backgroundColor: palette.secondary },
});
