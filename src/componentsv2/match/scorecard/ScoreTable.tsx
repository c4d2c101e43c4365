/*
 * Draws a card with a heading and a table whose columns are described by data, so the same code
 * serves batting and bowling. `ScoreTable` lays out the heading and the column titles, then passes
 * each row with the same columns to `ScoreRow`, which looks up the figures by field name.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BattingRow, BowlingRow } from '../../../core/records/score';
import { Table, Td, Th, Tr } from '../../../ui/Table';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

/**
 * Combines both kinds of row, so that a column can name a field of either one.
 */
type Row = BattingRow & BowlingRow;

export interface Column {
  title: string;
  width: number;
  /**
   * The name and `out_str` are excluded because they share the first, flexible cell and have no
   * column of their own.
   */
  field: Exclude<keyof Row, 'name' | 'out_str'>;
  /** Highlights the column. */
  isMain?: boolean;
}

/**
 * `overs` is shown beside `score` and does not appear without it. Bowling tables pass neither.
 */
interface ScoreTableProps {
  title: string;
  score?: string;
  overs?: string;
  columns: readonly Column[];
  rows?: readonly Row[];
}

export const ScoreTable = memo(function ScoreTable(props: ScoreTableProps) {
  // Without rows, the heading and the column titles still appear. The rows are keyed by position,
  // which suits them because `ScoreRow` keeps no state.
  const { title, score, overs, columns, rows = [] } = props;
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <TextView h3 truncate style={styles.player}>
          {title}
        </TextView>
        {score && (
          <TextView style={tabular}>
            <TextView smallBold>{score}</TextView> {overs}
          </TextView>
        )}
      </View>
      <Table style={styles.table}>
        <Th alignItems="center" style={styles.titles}>
          <Td flex={1}>
            <TextView extraSmall opacity={0.6}>
              Player
            </TextView>
          </Td>
          {columns.map(({ title: column, width }) => (
            <Td key={column} width={width} style={styles.figure}>
              <TextView extraSmall opacity={0.6}>
                {column}
              </TextView>
            </Td>
          ))}
        </Th>
        {rows.map((row, index) => (
          <ScoreRow key={index} {...{ row, columns }} isShaded={index % 2 === 0} />
        ))}
      </Table>
    </View>
  );
});

interface ScoreRowProps {
  row: Row;
  columns: readonly Column[];
  isShaded: boolean;
}

/**
 * Memoized separately, so a table that renders again skips the rows whose record, columns and
 * shading are the same.
 */
const ScoreRow = memo(function ScoreRow({ row, columns, isShaded }: ScoreRowProps) {
  // Undefined turns on `truncate` for the name. Otherwise the text goes on a second line below it.
  const { name, out_str: out } = row;
  return (
    <Tr
      minHeight={44}
      alignItems="center"
      backgroundColor={isShaded ? palette.darkforeground : undefined}
      style={styles.row}
    >
      <Td flex={1} flexDirection="column" flexWrap="nowrap">
        <TextView truncate={out === undefined} truncate3>
          {name}
        </TextView>
        {!!out && <TextView extraSmallLight>{out}</TextView>}
      </Td>
      {columns.map(({ title, width, field, isMain }) => (
        <Td key={title} width={width} style={styles.figure}>
          <TextView style={[tabular, isMain ? styles.main : styles.other]}>{row[field]}</TextView>
        </Td>
      ))}
    </Tr>
  );
});

/**
 * `titles` and `row` need the same horizontal padding, and both use the widths from `columns`. A
 * change to one of them alone would shift the figures away from their titles.
 */
const styles = StyleSheet.create({
  card: {
    ...card,
    overflow: 'hidden',
  },
  heading: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
  },
  player: { flex: 1 },
  // Without this, the table would fill the screen.
  table: { flex: 0 },
  titles: { height: 32, paddingHorizontal: 8 },
  row: { paddingHorizontal: 8 },
  figure: { justifyContent: 'flex-end', flexWrap: 'nowrap', paddingHorizontal: 0 },
  main: { fontFamily: bold },
  other: { fontSize: 12 },
});
