/*
 * Shows the wallet's transactions in pages, with filter chips above them. The rows are read from
 * the store and merged before display, while paging counts the unmerged list. The first page is
 * requested once there is a connection, and again after a failure or when the balance has changed.
 * Later pages follow as the user nears the end of the list.
 */
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';

import { mergeTransactions, transactionKey } from '../../core/money/mergeTransactions';
import type { SocialScreenProps } from '../../shell/wrappers';
import { useDelayedTrue } from '../../ui/hooks/useDelayedTrue';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIsConnected } from '../../ui/hooks/useIsConnected';
import { List } from '../../ui/layout/List';
import { Screen } from '../../ui/layout/Screen';
import { NoTransactions } from './transactions/NoTransactions';
import { TransactionCard } from './transactions/TransactionCard';
import { TransactionFilterChips } from './transactions/TransactionFilterChips';
import { TransactionsLoading } from './transactions/TransactionsLoading';

/** As in the wallet's own list, so that this screen never shows fewer transactions. */
const PAGE_SIZE = 30;

export function TransactionPaginationList(props: SocialScreenProps) {
  const { navigation, userReducer, commonReducer, actions } = props;
  const { transactionList, currentTransactionList, isFetchingTransactions } = userReducer;
  const rows = useMemo(() => mergeTransactions(transactionList), [transactionList]);
  // Keeps a quick fetch from replacing the list with the loading view for a moment.
  const isSlow = useDelayedTrue(isFetchingTransactions, 200);

  const isConnected = useIsConnected();
  // A ref, since it has to survive reconnections but does not affect what is rendered.
  const hasRequested = useRef(false);
  const load = () => actions.RefreshTransactionList(0, PAGE_SIZE);
  // The first connection loads even if the store already holds rows. A reconnection with 30 rows
  // in the list requests nothing, while one with an empty list tries again.
  const loadIfNeeded = useEffectEvent(() => {
    // A reload would reset the scroll position. An empty list may be the result of a failure.
    if (hasRequested.current && transactionList.length > 0) return;
    hasRequested.current = true;
    void load();
  });
  useEffect(() => {
    if (isConnected) loadIfNeeded();
  }, [isConnected]);
  // Rows in the store count as loaded here, so a later page that fails does not bring back the
  // first one.
  useEnsureLoaded(!userReducer.haveTransactionsFailed || transactionList.length > 0, load, true);

  // A changed balance may mean that a pending deposit has succeeded.
  const { total_amount: balance } = userReducer.walletBalance;
  // Starts with the balance at mount, so the first run of the effect below finds no change.
  const shownBalance = useRef(balance);
  // When the balance goes from 100 to 150, 150 is remembered and the first page is requested. With
  // an empty list it is just remembered, since the first load is handled above.
  const refreshIfBalanceChanged = useEffectEvent(() => {
    if (balance === shownBalance.current) return;
    shownBalance.current = balance;
    if (transactionList.length > 0) void actions.getTransactionPaginatedList(0, PAGE_SIZE);
  });
  useEffect(() => refreshIfBalanceChanged(), [balance]);

  // While a fetch runs, the list gets no end handler, so the same offset is not requested twice.
  // With 60 rows in the store of which 58 remain after merging, the next offset is 60.
  const hasMore = !isFetchingTransactions && currentTransactionList.length > 0;
  // The offset includes duplicates, since the server counts every row that it has sent.
  const loadMore = () => actions.getTransactionPaginatedList(transactionList.length, PAGE_SIZE);

  // During a fetch the empty slot stays blank, so the message about no transactions does not
  // appear before the answer.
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

/**
 * At module level, so that the separator keeps its identity between renders.
 */
const Gap = () => <View style={{ height: 8 }} />;
