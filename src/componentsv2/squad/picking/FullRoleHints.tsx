import { StyleSheet, View } from 'react-native';

import { TalkBubble } from '../../../ui/TalkBubble';
import type { SquadRole } from '../rules/sportRules';
import { useSquad } from '../selection/SquadContext';

const names: Record<string, string> = {
  batsman: 'BATSMAN',
  wk: 'WICKET KEEPERS',
  ar: 'ALL ROUNDERS',
  bowler: 'BOWLERS',
};

/** Under the tabs of cricket: says after a tap that a role takes nobody else. */
export function FullRoleHints() {
  const { sport, roles } = useSquad(({ rules }) => rules);
  if (sport !== 'cricket') return null;
  return (
    <View style={styles.row}>
      {roles.map((place) => (
        <View key={place.playerRole} style={styles.cell}>
          <FullRoleHint place={place} />
        </View>
      ))}
    </View>
  );
}

function FullRoleHint({ place }: { place: SquadRole }) {
  const isShown = useSquad(
    ({ hints, picks }) => hints.includes(place.list) && picks[place.list].length >= place.maximum,
  );
  return (
    isShown && (
      <TalkBubble
        placement="top"
        width="100%"
        text={`max ${place.maximum} ${names[place.playerRole]} selected`}
      />
    )
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 56,
    left: 0,
    right: 0,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  cell: { flex: 1, paddingHorizontal: 4 },
});
