import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { List } from '../../../../ui/List';

/** Rows of one type are drawn by the same components, so that one can take the place of another. */
export interface LeagueRow {
  key: string;
  type: 'header' | 'card' | 'tiles' | 'banner';
  content: ReactElement;
}

interface LeagueRowsProps {
  rows: readonly LeagueRow[];
  onRefresh: () => unknown;
  /** Below the last row. */
  end: ReactElement;
  /** What floats over the end of the list leaves it free. */
  room?: number;
}

/** The page of a tab: groups of leagues in one long list. */
export const LeagueRows = ({ rows, onRefresh, end, room = 0 }: LeagueRowsProps) => (
  <List
    data={rows}
    renderItem={drawRow}
    keyExtractor={({ key }) => key}
    getItemType={({ type }) => type}
    onRefresh={onRefresh}
    ListFooterComponent={end}
    contentContainerStyle={[styles.list, { paddingBottom: buttonRoom + room }]}
  />
);

/** The button for a new squad, with the shade under it. */
const buttonRoom = 94;

const drawRow = ({ item }: { item: LeagueRow }) => (
  <View style={styles[item.type]}>{item.content}</View>
);

const styles = StyleSheet.create({
  list: { paddingTop: 8, paddingHorizontal: 16 },
  header: { paddingTop: 4 },
  card: { paddingBottom: 12 },
  tiles: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: 16 },
  // Closer to the card above it, and no gap where there is no banner.
  banner: { marginTop: -12, paddingBottom: 12 },
});
