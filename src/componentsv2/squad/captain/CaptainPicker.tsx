import { StyleSheet, View } from 'react-native';

import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { Button } from '../../../ui/Button';
import { Scroll } from '../../../ui/Scroll';
import { TextView } from '../../../ui/TextView';
import { isPicked } from '../selection/squadReducer';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

export interface CaptainPickerProps {
  /** Everybody of the match, with all that is known of them. */
  allPlayers: readonly Player[];
  isPoorBroadcastMatch: boolean;
  /** The real team of which nobody can become the supersub. */
  teamCount4?: string;
  createSquad: () => void;
  saveSquadLoading: boolean;
}

/** The last step: who counts twice, who one and a half times, and who comes in for the weakest. */
export function CaptainPicker({ allPlayers, createSquad, saveSquadLoading }: CaptainPickerProps) {
  const squad = useSquad((state) => state);
  const dispatch = useSquadDispatch();
  const { captain, viceCaptain, selectedSuperSub: superSub, rules } = squad;
  const players = allPlayers.filter((player) => isPicked(squad, player));
  const choices = [
    ...(rules.isImpact ? [{ role: 'superSub', label: 'SS', id: superSub?.id } as const] : []),
    { role: 'captain', label: 'C', id: captain } as const,
    { role: 'viceCaptain', label: 'VC', id: viceCaptain } as const,
  ];
  const isReady = captain && viceCaptain && (superSub || !rules.isImpact);

  return (
    <>
      <Scroll>
        {players.map((player) => (
          <View key={player.id} style={styles.row}>
            <TextView truncate style={styles.name}>
              {player.name}
            </TextView>
            {choices.map(({ role, label, id }) => (
              <Button
                key={role}
                quaternary
                sm
                width={60}
                onPress={() => dispatch({ type: 'setRole', role, player })}
              >
                <TextView opacity={sameId(id, player.id) ? 1 : 0.5}>{label}</TextView>
              </Button>
            ))}
          </View>
        ))}
      </Scroll>
      <Button
        primary
        enablethrottle
        loading={saveSquadLoading}
        disabled={!isReady}
        onPress={createSquad}
      >
        <TextView btnLight textTransform="uppercase">
          {rules.sport === 'kabaddi' ? 'Proceed' : 'save squad'}
        </TextView>
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8 },
  name: { flex: 1 },
});
