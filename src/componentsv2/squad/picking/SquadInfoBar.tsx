import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { tabular } from '../../../ui/fonts';
import { TextView } from '../../../ui/TextView';
import { allPicks } from '../rules/picks';
import { picksOf, type RealTeam } from '../rules/teams';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';

export interface SquadInfoBarProps {
  /** The real teams, once the players are there. */
  teamA?: RealTeam;
  teamB?: RealTeam;
  /** The tour for new users runs and they have not changed roles yet. */
  tooltipCoachMarkStatus: boolean;
  /** Only the players' count is uncovered: a tap on it closes the hint. */
  show12PlayerTooltipOneTime: boolean;
  /** Of impact matches: tells of the twelfth player, or stops telling. */
  set12PlayerTooltip: () => void;
}

/** The squad in figures, and the way to the ground and back. */
export const SquadInfoBar = memo(function SquadInfoBar({
  teamA,
  teamB,
  set12PlayerTooltip,
}: SquadInfoBarProps) {
  const count = useSquad(({ picks }) => allPicks(picks).length);
  const { size, isImpact } = useSquad(({ rules }) => rules);
  const credits = useSquad(({ creditsLeft }) => creditsLeft);
  const isPreview = useSquad((squad) => squad.isPreview);
  const dispatch = useSquadDispatch();

  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityRole="button"
        disabled={!isImpact}
        onPress={set12PlayerTooltip}
        style={styles.cell}
      >
        <Figure label="Players">{`${count}/${size}`}</Figure>
      </Pressable>
      <TeamFigure team={teamA} />
      <TeamFigure team={teamB} />
      <Figure label="Cr Left">{credits}</Figure>
      <Pressable
        accessibilityRole="button"
        onPress={() => dispatch({ type: 'setPreview', isPreview: !isPreview })}
        style={styles.cell}
      >
        <TextView extraSmallBold>{isPreview ? 'Pick Squad' : 'Preview'}</TextView>
      </Pressable>
    </View>
  );
});

function TeamFigure({ team }: { team?: RealTeam }) {
  const count = useSquad(({ teams }) => picksOf(teams, team));
  return <Figure label={team?.team_short_name}>{count}</Figure>;
}

const Figure = ({ label, children }: { label?: string; children: number | string }) => (
  <View style={styles.cell}>
    <TextView h3 style={tabular}>
      {children}
    </TextView>
    <TextView extraSmallLight>{label}</TextView>
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 64, backgroundColor: '#161F37' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
