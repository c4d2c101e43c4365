import { useDeferredValue, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TabView } from 'react-native-tab-view';

import { sameId } from '../../../core/records/id';
import { SquadMark } from '../../../ui/game/SquadMark';
import { Inert } from '../../../ui/layout/Inert';
import { TabLine } from '../../../ui/layout/TabLine';
import { TextView } from '../../../ui/TextView';
import { clipOverflow } from '../../../ui/theme/clipOverflow';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import type { SquadRole } from '../rules/sportRules';
import { useSquad } from '../selection/SquadContext';

interface RoleTabsProps {
  index: number;
  onChange: (index: number) => void;
  swipeEnabled: boolean;
  renderRole: (squadRole: SquadRole) => React.ReactNode;
}

/** Renders only the selected tab and its neighbours. */
export function RoleTabs({ index, onChange, swipeEnabled, renderRole }: RoleTabsProps) {
  const roles = useSquad(({ rules }) => rules.roles);
  const [routes] = useState(() => roles.map(({ playerRole }) => ({ key: playerRole })));
  // Renders the neighbours after the selected tab, so that the tap feels fast.
  const deferredIndex = useDeferredValue(index);

  return (
    <TabView
      navigationState={{ index, routes }}
      onIndexChange={onChange}
      swipeEnabled={swipeEnabled}
      style={clipOverflow}
      renderTabBar={({ position }) => (
        <View accessibilityRole="tablist" style={styles.bar}>
          {roles.map((squadRole, at) => (
            <Pressable
              key={squadRole.playerRole}
              accessibilityRole="tab"
              aria-selected={at === index}
              onPress={() => onChange(at)}
              style={styles.tab}
            >
              <RoleLabel squadRole={squadRole} isCurrent={at === index} />
              <TabLine index={at} position={position} />
            </Pressable>
          ))}
        </View>
      )}
      renderScene={({ route }) => {
        const at = routes.indexOf(route);
        const squadRole = roles[at];
        const isNear = at === index || Math.abs(at - deferredIndex) <= 1;
        if (!squadRole || !isNear) return null;
        return <Inert when={at !== index}>{renderRole(squadRole)}</Inert>;
      }}
    />
  );
}

function RoleLabel({ squadRole, isCurrent }: { squadRole: SquadRole; isCurrent: boolean }) {
  const count = useSquad(({ picks }) => picks[squadRole.list].length);
  const hasSuperSub = useSquad(
    ({ picks, selectedSuperSub, rules }) =>
      rules.sport === 'cricket' &&
      picks[squadRole.list].some(({ id }) => sameId(id, selectedSuperSub?.id)),
  );
  return (
    <>
      <View style={[styles.dot, count >= squadRole.minimum && styles.enough]} />
      <TextView small={!isCurrent} h3={isCurrent} opacity={isCurrent ? 1 : 0.6} style={tabular}>
        {squadRole.title}
        <TextView extraSmall>{` ( ${count} )`}</TextView>
      </TextView>
      {hasSuperSub && <SquadMark role="superSub" size={14} style={styles.mark} />}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: 48,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: 2, borderColor: palette.red },
  // Above the label, since small phones have no room beside it.
  mark: { position: 'absolute', top: 2, right: 2 },
  enough: { borderColor: palette.secondary, backgroundColor: palette.secondary },
});
