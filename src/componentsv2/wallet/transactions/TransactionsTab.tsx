/*
 * Joins the filter chips and the list of transactions on one tab. The two don't talk to each other
 * directly: the chips work with the store by themselves, while the list gets the user, the rows
 * and the fetching flag as props that are read from the store here.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { TransactionFilterChips } from './TransactionFilterChips';
import { TransactionList } from './TransactionList';

export function TransactionsTab({ navigation }: { navigation: Pick<Navigation, 'navigate'> }) {
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const rows = useSelector((state: RootState) => state.userReducer.transactionList);
  const isFetching = useSelector((state: RootState) => state.userReducer.isFetchingTransactions);
  return (
    <View style={styles.tab}>
      <TransactionFilterChips />
      <TransactionList
        {...{ userId, navigation, actions }}
        transactionHistory={rows}
        isFetchingTransactions={isFetching}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tab: { paddingTop: 4 } });
