import { StyleSheet, View } from 'react-native';

import { hasJoined } from '../../../core/leagues/placesLeft';
import type { Id } from '../../../core/records/id';
import { sameId } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { SquadGrid } from '../../../ui/game/SquadGrid';
import { TextView } from '../../../ui/TextView';
import { isSingleEntry } from './squadChoice';

interface SquadChoiceProps {
  matchId: Id;
  league: League;
  squads: readonly Squad[];
  chosen: readonly Id[];
  isAllChosen: boolean;
  onToggle: (id: Id) => void;
  onToggleAll: () => void;
}

export function SquadChoice(props: SquadChoiceProps) {
  const { matchId, league, squads, chosen, isAllChosen, onToggle, onToggleAll } = props;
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
      <SquadGrid
        isSingleEntryLeague={isSingle}
        {...{ matchId, squads }}
        isDisabled={({ id }) => hasJoined(league, id)}
        isSelected={(squad) => chosen.some((id) => sameId(id, squad.id))}
        onPick={onToggle}
      />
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
});
