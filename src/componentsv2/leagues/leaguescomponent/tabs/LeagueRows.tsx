import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { isPlaystoreBuild } from '../../../../core/config';
import { isClearedByAadhaar } from '../../../../core/paidPlay';
import type { RootState } from '../../../../core/store';
import { Cell, type CellProps, List } from '../../../../ui/List';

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
  footer: ReactElement;
  /** Leaves room for the card about Aadhaar, even where it is not shown. */
  hasAadhaarCard?: boolean;
}

/** What floats over the end of the list: the button for a new squad, and above it the card about Aadhaar. */
const BUTTON_HEIGHT = 94;
const AADHAAR_CARD_HEIGHT = 112;

/** The page of a tab: groups of leagues in one long list. */
export function LeagueRows({ rows, onRefresh, footer, hasAadhaarCard = false }: LeagueRowsProps) {
  const isCardShown = useSelector(
    ({ userReducer }: RootState) => isPlaystoreBuild && !isClearedByAadhaar(userReducer),
  );
  const paddingBottom = BUTTON_HEIGHT + (hasAadhaarCard || isCardShown ? AADHAAR_CARD_HEIGHT : 0);
  return (
    <List
      data={rows}
      renderItem={renderRow}
      CellRendererComponent={StackedCell}
      keyExtractor={({ key }) => key}
      getItemType={({ type }) => type}
      onRefresh={onRefresh}
      ListFooterComponent={footer}
      contentContainerStyle={[styles.list, { paddingBottom }]}
    />
  );
}

/** Hints rise over the row above, so each row lies over those before it. */
const StackedCell = ({ style, ...cell }: CellProps) => (
  <Cell {...cell} style={[style, { zIndex: cell.index }]} />
);

const renderRow = ({ item }: { item: LeagueRow }) => (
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
