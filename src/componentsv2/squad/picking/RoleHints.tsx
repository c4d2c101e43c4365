import { StyleSheet, View } from 'react-native';

import { TalkBubble } from '../../../ui/tour/TalkBubble';
import type { SquadRole } from '../rules/sportRules';
import { useSquad } from '../selection/SquadContext';

/** Other sports use the titles of the tabs. */
const cricketNames: Record<string, string> = {
  batsman: 'BATSMAN',
  wk: 'WICKET KEEPERS',
  ar: 'ALL ROUNDERS',
  bowler: 'BOWLERS',
};

/** After a tap on a player who can't be picked, shows which role is full or still needs players. */
export function RoleHints() {
  const { roles } = useSquad(({ rules }) => rules);
  return (
    <View style={styles.row}>
      {roles.map((squadRole) => (
        <View key={squadRole.playerRole} style={styles.cell}>
          <RoleHint squadRole={squadRole} />
        </View>
      ))}
    </View>
  );
}

function RoleHint({ squadRole }: { squadRole: SquadRole }) {
  const { list, minimum, maximum, playerRole, title, role } = squadRole;
  const isHinted = useSquad(({ hints }) => hints.includes(list));
  const count = useSquad(({ picks }) => picks[list].length);
  if (!isHinted) return null;
  if (count >= maximum) {
    return <Bubble>{`max ${maximum} ${cricketNames[playerRole] ?? title} selected`}</Bubble>;
  }
  return count < minimum && <Bubble role={role}>{`${minimum - count} more needed`}</Bubble>;
}

const Bubble = ({ role, children }: { role?: string; children: string }) => (
  <TalkBubble
    placement="top"
    width="100%"
    text={children}
    accessibilityLabel={role && `${role}: ${children}`}
  />
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 56,
    left: 0,
    right: 0,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  cell: { flex: 1, alignItems: 'center', paddingHorizontal: 2 },
});
