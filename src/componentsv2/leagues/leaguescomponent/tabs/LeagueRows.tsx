import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { isPlaystoreBuild } from '../../../../core/config';
import { isClearedByAadhaar } from '../../../../core/money/paidPlay';
import type { RootState } from '../../../../core/store';
import { Cell, type CellProps, List } from '../../../../ui/layout/List';

/** Rows of the same type have the same components, so that the list can recycle them. */
export interface LeagueRow {
  key: string;
  type: 'header' | 'card' | 'tiles' | 'banner';
  content: ReactElement;
}

interface LeagueRowsProps {
  rows: readonly LeagueRow[];
  onRefresh: () => unknown;
  footer: ReactElement;
  /** Leaves room for the Aadhaar card, even if it is hidden. */
  hasAadhaarCard?: boolean;
}

/** Heights of what covers the end of the list: `PickSquadButton`, and the Aadhaar card above it. */
const BUTTON_HEIGHT = 94;
const AADHAAR_CARD_HEIGHT = 112;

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

/** Tooltips overlap the row above, so each row has a higher `zIndex` than the last one. */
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
  // Removes the gap of the card above, which would remain if there is no banner.
  banner: { marginTop: -12, paddingBottom: 12 },
});
