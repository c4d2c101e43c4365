/*
 * Shows both teams of a match above a card of compared figures. A factory creates one component
 * per sport from a function that turns the match into rows; the component reads the match from the
 * store and renders a `StatComparisonRow` for each row.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { RootState } from '../../../core/store';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { getFootballStats, getKabaddiStats, type StatComparison } from './matchStats';
import { StatComparisonRow } from './StatComparisonRow';

interface MatchStatsProps {
  matchId: Id;
}

const createMatchStats = (getRows: (match: MatchData) => StatComparison[]) =>
  function MatchStats({ matchId }: MatchStatsProps) {
    const match = useSelector(
      ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId] ?? noMatch,
    );
    // An empty result hides the card but keeps the teams. `type` is the key of a row, so it must
    // be unique within the result.
    const rows = getRows(match);
    return (
      <Scroll contentContainerStyle={styles.page}>
        <View style={styles.teams}>
          <Team name={match.t1name} logo={match.t1image} />
          <TextView opacity={0.6}>VS</TextView>
          <Team name={match.t2name} logo={match.t2image} />
        </View>
        {rows.length > 0 && (
          <View style={styles.card}>
            {rows.map((row) => (
              <StatComparisonRow key={row.type} {...row} />
            ))}
          </View>
        )}
      </Scroll>
    );
  };

export const FootballMatchStats = createMatchStats(getFootballStats);
export const KabaddiMatchStats = createMatchStats(getKabaddiStats);

/**
 * One shared object, because a literal in the selector would differ on each run and cause extra
 * renders. It may stand below the factory calls, as it is first read when a component renders.
 */
const noMatch: MatchData = {};

const Team = ({ name, logo }: { name?: string; logo?: string }) => (
  <View style={styles.team}>
    <TeamLogo uri={logo} size={45} />
    <TextView smallBold truncate textTransform="uppercase">
      {name}
    </TextView>
  </View>
);

/**
 * Half of the team's width is 40, which equals the card's padding of 8 plus half of a figure's 64.
 * This centres each team above its figures.
 */
const styles = StyleSheet.create({
  page: { padding: 12, gap: 12 },
  teams: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As wide as the figures below.
  team: { width: 80, alignItems: 'center', gap: 4 },
  card: {
    ...card,
    gap: 12,
    paddingVertical: 16,
    paddingHorizontal: 8,
  },
});
