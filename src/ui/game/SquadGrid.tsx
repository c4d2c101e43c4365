import { StyleSheet, View } from 'react-native';

import type { Id } from '../../core/records/id';
import type { Squad } from '../../core/records/squad';
import { useLineupWarnings } from '../hooks/useLineupWarnings';
import { SkeletonBlock } from '../SkeletonBlock';
import { SquadSelectCard, type SquadSelectCardProps } from './SquadSelectCard';

interface SquadGridProps extends Pick<SquadSelectCardProps, 'isSingleEntryLeague' | 'screen'> {
  matchId: Id;
  /** Undefined until loaded. */
  squads: readonly Squad[] | undefined;
  isSelected: (squad: Squad) => boolean;
  isDisabled: (squad: Squad) => boolean;
  onPick: (id: Id) => void;
}

export function SquadGrid(props: SquadGridProps) {
  const { matchId, squads, isSelected, isDisabled, onPick, ...kind } = props;
  const getWarning = useLineupWarnings(matchId);
  return (
    <View style={styles.grid}>
      {!squads &&
        [0, 1].map((index) => <SkeletonBlock key={index} width="48%" height={80} radius={8} />)}
      {squads?.map((squad) => (
        <SquadSelectCard
          key={squad.id}
          {...kind}
          squad={squad}
          superSub={squad.super_sub_player}
          missing={getWarning(squad)?.missing}
          disabled={isDisabled(squad)}
          isSelected={isSelected(squad)}
          onSelectionChange={(id) => id !== undefined && onPick(id)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
