import { StyleSheet, View } from 'react-native';

import type { Id } from '../core/records/id';
import type { Squad } from '../core/records/squad';
import { SquadSelectCard, type SquadSelectCardProps } from './SquadSelectCard';

interface SquadGridProps extends Pick<SquadSelectCardProps, 'isSingleEntryLeague' | 'screen'> {
  squads: readonly Squad[];
  isSelected: (squad: Squad) => boolean;
  /** It cannot be chosen. */
  isDisabled: (squad: Squad) => boolean;
  onPick: (id: Id) => void;
}

/** The user's squads of a match to choose from, two in a row. */
export const SquadGrid = ({ squads, isSelected, isDisabled, onPick, ...kind }: SquadGridProps) => (
  <View style={styles.grid}>
    {squads.map((squad) => (
      <SquadSelectCard
        key={squad.id}
        {...kind}
        squad={squad}
        superSub={squad.super_sub_player}
        disabled={isDisabled(squad)}
        isSelected={isSelected(squad)}
        onSelectionChange={(id) => id !== undefined && onPick(id)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
