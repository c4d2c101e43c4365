import { StyleSheet, View } from 'react-native';

import type { Id } from '../../../core/records/id';
import { sameId } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';
import { Checkbox } from '../../../ui/Checkbox';
import { SquadSelectCard } from '../../../ui/SquadSelectCard';
import { TextView } from '../../../ui/TextView';
import { hasJoined, isSingleEntry } from './squadChoice';

interface SquadChoiceProps {
  league: League;
  squads: readonly Squad[];
  chosen: readonly Id[];
  isAllChosen: boolean;
  onToggle: (id: Id) => void;
  onToggleAll: () => void;
}

/** The user's squads of the match, two in a row. */
export function SquadChoice(props: SquadChoiceProps) {
  const { league, squads, chosen, isAllChosen, onToggle, onToggleAll } = props;
  const isSingle = isSingleEntry(league);
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <TextView h3 accessibilityRole="header">
          {isSingle ? 'Select Your Squad' : 'Select Your Squads'}
        </TextView>
        {!isSingle && (
          <Checkbox
            label="Select All"
            active={isAllChosen}
            onChange={onToggleAll}
            customStyle={styles.all}
          />
        )}
      </View>
      <View style={styles.squads}>
        {squads.map((squad) => (
          <SquadSelectCard
            key={squad.id}
            squad={squad}
            superSub={squad.super_sub_player}
            isSingleEntryLeague={isSingle}
            disabled={hasJoined(league, squad.id)}
            isSelected={chosen.some((id) => sameId(id, squad.id))}
            onSelectionChange={(id) => id !== undefined && onToggle(id)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  all: { flexDirection: 'row-reverse', alignItems: 'center', gap: 10 },
  squads: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
