/*
 * Lists the tax deductions among the user's transactions, below a short introduction about
 * certificates. Each time the screen gains focus, it sets the shared transaction filter and asks
 * for a filtered list. The answer is read from the store, merged and narrowed to one transaction
 * type before it reaches the list. The same refresh function also serves the retry after a
 * failure, the pull to refresh and the button of the empty state.
 */
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { mergeTransactions, transactionKey } from '../../core/money/mergeTransactions';
import { useIsFocused } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { Icon } from '../../ui/Icon';
import { List } from '../../ui/layout/List';
import { Screen } from '../../ui/layout/Screen';
import { TextView } from '../../ui/TextView';
import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { NoTransactions } from './transactions/NoTransactions';
import { TransactionCard } from './transactions/TransactionCard';
import { TransactionsLoading } from './transactions/TransactionsLoading';

/**
 * Used twice on focus: as the filter kept in the store and as the filter sent with the request.
 * The two must agree.
 */
const FILTER = 'TDS_Certificate';

export function TDSCertificate(props: AppScreenProps) {
  const { navigation, userReducer, commonReducer, actions } = props;
  const { transactionList, isFetchingTransactions } = userReducer;
  // The store's list can still hold rows of other types from the wallet's history until the reload
  // is done, so the type is checked here too. A withdrawal in the list is dropped, for example.
  const taxes = useMemo(
    () =>
      mergeTransactions(transactionList).filter(
        ({ transaction_type: kind }) => kind === 'TDS_deduction',
      ),
    [transactionList],
  );

  // Asks for 100 rows from offset 0. The list below has no onEndReached, so scrolling requests no
  // further page.
  const refresh = () => actions.RefreshTransactionList(0, 100, undefined, FILTER);
  // An effect event sees the latest actions without being a dependency, so the effect below
  // depends on the focus alone.
  const start = useEffectEvent(() => {
    actions.setTransitionFilter(FILTER);
    void refresh();
  });
  // The wallet's history uses the same list, so it is reloaded on each focus.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) start();
  }, [isFocused]);
  // Rows in the store do not count as loaded here, unlike in the paged list, because they may
  // belong to another filter.
  useEnsureLoaded(!userReducer.haveTransactionsFailed, refresh, true);

  // The empty slot depends on the request: while it runs, the loading text is shown, and after it
  // the message with a retry.
  return (
    <Screen
      title="TDS Certificates"
      maintenanceStatus={commonReducer.serverMaintenances}
      right={
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('ContactUs')}
          style={styles.help}
        >
          <Icon name={icons.help} width={20} height={20} fillColor={palette.help} />
          <TextView smallBold style={{ color: palette.help }}>
            {' Help'}
          </TextView>
        </Pressable>
      }
    >
      <List
        data={taxes}
        keyExtractor={transactionKey}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <TransactionCard transaction={item} navigation={navigation} textWhite />
          </View>
        )}
        onRefresh={refresh}
        ListHeaderComponent={Introduction}
        empty={
          isFetchingTransactions ? (
            <TransactionsLoading description="Fetching certificates..." />
          ) : (
            <NoTransactions onRetry={refresh} />
          )
        }
      />
    </Screen>
  );
}

/**
 * Declared at module level so that the list gets the same component on each render and does not
 * mount the header anew.
 */
const Introduction = () => (
  <>
    <View style={styles.band}>
      <Image
        source={require('../../imagesv2/wallet/tds-certificate.svg')}
        contentFit="contain"
        style={{ width: 80, height: 80 }}
      />
    </View>
    <TextView extraSmall align="center" opacity={0.6} lineHeight={16} mh={16} mt={12}>
      You can able to download your TDS certificates only if your Aadhaar & PAN is linked.
    </TextView>
    <TextView h3 align="center" accessibilityRole="header" mv={16}>
      Your TDS transactions
    </TextView>
  </>
);

const styles = StyleSheet.create({
  help: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  band: { alignItems: 'center', paddingVertical: 8, backgroundColor: 'rgba(255,255,255,0.04)' },
  row: { marginHorizontal: 16, marginBottom: 8 },
});
