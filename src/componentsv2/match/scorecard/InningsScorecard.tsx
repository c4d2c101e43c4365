/*
 * Shows one innings as a batting table, with the bowling table of the opposing team below it. Both
 * are read from the match in the store, and pulling down calls `refreshPoints`, whose results are
 * not used here directly.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { Scroll } from '../../../ui/layout/Scroll';
import { refreshPoints } from '../fullscore/useLoadPlayerPoints';
import { getInnings, getPairedIndex } from './innings';
import { type Column, ScoreTable } from './ScoreTable';

/**
 * Defined outside the component so that the memoized tables get the same array on each render.
 * Titles must be unique within a list, because they serve as keys for the cells.
 */
const batting: readonly Column[] = [
  { title: 'R', width: 35, field: 'runs', isMain: true },
  { title: 'B', width: 35, field: 'balls' },
  { title: '4s', width: 30, field: 'fours' },
  { title: '6s', width: 30, field: 'sixes' },
  { title: 'S/R', width: 50, field: 'strike_rate' },
];
const bowling: readonly Column[] = [
  { title: 'O', width: 32, field: 'overs' },
  { title: 'M', width: 30, field: 'maiden' },
  { title: 'R', width: 35, field: 'runs' },
  { title: 'W', width: 35, field: 'wickets', isMain: true },
  { title: 'Econ', width: 50, field: 'economy' },
];

interface InningsScorecardProps {
  matchId: Id;
  /** The position of the innings in the match, starting at 0. */
  index: number;
  actions: Actions;
}

/**
 * The fallback is applied outside the selector. Inside, it would return a new object on each run
 * and cause needless renders.
 */
const useInnings = (matchId: Id, index: number) =>
  useSelector(
    ({ leaguesReducer }: RootState) =>
      getInnings(leaguesReducer.matchData[matchId]?.matchDetails)[index],
  ) ?? {};

export function InningsScorecard({ matchId, index, actions }: InningsScorecardProps) {
  // Missing figures become blank text below, while a real 0 is kept: no runs and no wickets read
  // "0/0".
  const { team_name: name = '', score, wkts, overs, batting_stats } = useInnings(matchId, index);
  // For index 2 this reads position 3, whose team bowled in that innings. If that record is
  // missing, the bowling table is left out.
  const { team_name: otherName = '', bowling_stats } = useInnings(matchId, getPairedIndex(index));

  return (
    <Scroll onRefresh={() => refreshPoints(matchId, actions)} contentContainerStyle={styles.page}>
      <ScoreTable
        title={`${name} Batting`}
        score={`${score ?? ''}/${wkts ?? ''}`}
        overs={`${overs ?? ''}overs`}
        columns={batting}
        rows={batting_stats}
      />
      {bowling_stats && (
        <ScoreTable title={`${otherName} Bowling`} columns={bowling} rows={bowling_stats} />
      )}
    </Scroll>
  );
}

const styles = StyleSheet.create({ page: { padding: 12, gap: 12 } });
