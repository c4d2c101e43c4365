/*
 * Shows the first page of transactions and decides when to fetch it again. The rows come in as a
 * prop, are merged and then drawn as cards, while refreshes go out through RefreshTransactionList.
 * A slow fetch replaces the rows with a skeleton, and a full page ends with a button that leads to
 * the whole list.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { refusedDeposit } from '../../../api/payments/moneyOperations';
import { mergeTransactions, transactionKey } from '../../../core/money/mergeTransactions';
import type { Id } from '../../../core/records/id';
import type { Transaction } from '../../../core/records/wallet';
import type { RootState } from '../../../core/store';
import { useIsFocused, type Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { useDelayedTrue } from '../../../ui/hooks/useDelayedTrue';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { NoTransactions } from './NoTransactions';
import { TransactionCard } from './TransactionCard';
import { TransactionsLoading } from './TransactionsLoading';

interface TransactionListProps {
  userId?: Id;
  navigation: Pick<Navigation, 'navigate'>;
  transactionHistory?: readonly Transaction[];
  actions: Pick<Actions, 'RefreshTransactionList'>;
  isFetchingTransactions: boolean;
}

const PAGE_SIZE = 30;

/** The latest transactions, for a page that scrolls as a whole. */
export function TransactionList(props: TransactionListProps) {
  const { userId, navigation, transactionHistory = [], actions, isFetchingTransactions } = props;
  const rows = useMemo(() => mergeTransactions(transactionHistory), [transactionHistory]);
  const isSlow = useDelayedTrue(isFetchingTransactions, 200);

  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  // A changed balance may mean that a pending deposit has succeeded.
  const balance = useSelector(
    ({ userReducer }: RootState) => userReducer.walletBalance.total_amount,
  );
  const refresh = () => void actions.RefreshTransactionList(0, PAGE_SIZE);
  // The effect event calls the latest refresh without being a dependency. The effect therefore
  // runs when the focus, the connection or the balance changes, and not after each render.
  const refreshOnChange = useEffectEvent(refresh);
  useEffect(() => {
    if (isFocused && isConnected) refreshOnChange();
  }, [isFocused, isConnected, balance]);
  const hasFailed = useSelector(({ userReducer }: RootState) => userReducer.haveTransactionsFailed);
  useEnsureLoaded(!hasFailed, refresh, true);
  // The callback does nothing while the page is out of focus; the effect above refreshes anyway
  // when the focus returns and there is a connection.
  useIsInProgress(refusedDeposit, () => isFocused && refresh());

  if (isSlow) {
    return <TransactionsLoading description="Loading Transactions....." rows={rows.length} />;
  }
  // A fetch that is running but not yet slow shows nothing here, so that the text for an empty
  // list doesn't flash up before the result is known.
  if (rows.length === 0)
    return isFetchingTransactions ? null : <NoTransactions onRetry={refresh} />;
  // The button is tied to the number of rows after merging: 30 rows show it, 29 don't. The place
  // is part of each card's key, through transactionKey.
  return (
    <View style={styles.rows}>
      {rows.map((transaction, place) => (
        <TransactionCard
          key={transactionKey(transaction, place)}
          userId={userId}
          transaction={transaction}
          navigation={navigation}
          textWhite
        />
      ))}
      {rows.length >= PAGE_SIZE && (
        <View style={styles.more}>
          <Button
            primary
            width={140}
            label="SEE ALL"
            onPress={() => navigation.navigate('TransactionPaginationList')}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8, marginHorizontal: 16, paddingBottom: 16 },
  more: { alignItems: 'center', marginTop: 8 },
});
