import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';

import { mergeTransactions, transactionKey } from '../../core/mergeTransactions';
import type { SocialScreenProps } from '../../shell/wrappers';
import { List } from '../../ui/List';
import { Screen } from '../../ui/Screen';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { useIsConnected } from '../../ui/useIsConnected';
import { NoTransactions } from './transactions/NoTransactions';
import { TransactionCard } from './transactions/TransactionCard';
import { TransactionFilterChips } from './transactions/TransactionFilterChips';
import { TransactionsLoading } from './transactions/TransactionsLoading';
import { useIsSlow } from './transactions/useIsSlow';

/** As many as the wallet's own tab shows: nobody sees fewer of them here. */
const PAGE_SIZE = 30;

/** The wallet's whole history, page by page. */
export function TransactionPaginationList(props: SocialScreenProps) {
  const { navigation, userReducer, commonReducer, actions } = props;
  const { transactionList, currentTransactionList, isFetchingTransactions } = userReducer;
  const rows = useMemo(() => mergeTransactions(transactionList), [transactionList]);
  const isSlow = useIsSlow(isFetchingTransactions);

  const isConnected = useIsConnected();
  const hasRequested = useRef(false);
  const load = () => actions.RefreshTransactionList(0, PAGE_SIZE);
  const loadIfNeeded = useEffectEvent(() => {
    // Who is reading keeps his place. What failed has left nothing to read.
    if (hasRequested.current && transactionList.length > 0) return;
    hasRequested.current = true;
    void load();
  });
  useEffect(() => {
    if (isConnected) loadIfNeeded();
  }, [isConnected]);
  useEnsureLoaded(!userReducer.haveTransactionsFailed || transactionList.length > 0, load, true);

  // A deposit that was pending may come while its row is in view.
  const { total_amount: balance } = userReducer.walletBalance;
  const shownBalance = useRef(balance);
  const refreshIfBalanceChanged = useEffectEvent(() => {
    if (balance === shownBalance.current) return;
    shownBalance.current = balance;
    if (transactionList.length > 0) void actions.getTransactionPaginatedList(0, PAGE_SIZE);
  });
  useEffect(() => refreshIfBalanceChanged(), [balance]);

  const hasMore = !isFetchingTransactions && currentTransactionList.length > 0;
  // The servers count every row that they have sent, also one that came twice.
  const loadMore = () => actions.getTransactionPaginatedList(transactionList.length, PAGE_SIZE);

  return (
    <Screen title="Transaction Details" maintenanceStatus={commonReducer.serverMaintenances}>
      <TransactionFilterChips />
      {isSlow ? (
        <TransactionsLoading description="Fetching wallet information..." />
      ) : (
        <List
          // Another filter starts at the top.
          key={commonReducer.transactionFilter}
          data={rows}
          keyExtractor={transactionKey}
          renderItem={({ item }) => (
            <TransactionCard transaction={item} navigation={navigation} textWhite />
          )}
          onEndReached={hasMore ? loadMore : undefined}
          onEndReachedThreshold={0.25}
          ItemSeparatorComponent={Gap}
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 16 }}
          empty={isFetchingTransactions ? undefined : <NoTransactions onRetry={load} />}
        />
      )}
    </Screen>
  );
}

const Gap = () => <View style={{ height: 8 }} />;
