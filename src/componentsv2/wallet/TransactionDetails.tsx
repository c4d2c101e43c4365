/*
 * Shows a single transaction, taken from the route's params, with its status, tax details and ways
 * to get help. While the transaction is pending, a hook polls for its latest state and merges the
 * answer into the one from the params. The page derives its texts and conditions from that merged
 * object on each render, so the banner, the help list and the footer change together. When the
 * transaction settles, the hook also reloads the wallet and drops the payout from the list of
 * those in progress.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getTransaction } from '../../api/getTransaction';
import { processingPayouts } from '../../api/payments/payoutList';
import { refreshWallet } from '../../api/payments/refreshWallet';
import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { transactionKey } from '../../core/money/mergeTransactions';
import type { Transaction } from '../../core/records/wallet';
import { useIsFocused, type Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useInsets } from '../../ui/hooks/useInsets';
import { useIsConnected } from '../../ui/hooks/useIsConnected';
import { BackButton } from '../../ui/layout/BackButton';
import { Header, Left } from '../../ui/layout/Header';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { ContactCard } from './details/ContactCard';
import { PendingHelpList } from './details/PendingHelpList';
import { PendingIntroOverlay } from './details/PendingIntroOverlay';
import { StatusBanner } from './details/StatusBanner';
import { getStatusTexts } from './details/statusTexts';
import { TaxFooter } from './details/TaxFooter';
import { TransactionIdRow } from './details/TransactionIdRow';
import { WithheldTax } from './details/WithheldTax';
import { TransactionCard } from './transactions/TransactionCard';
import { isTaxed, transactionOutcome } from './transactions/transactionTexts';

type DetailsProps = LeagueScreenProps<Routes['TransactionDetails']>;

/**
 * In milliseconds, so 15 seconds.
 */
const POLL_INTERVAL = 15_000;

/** Returns the transaction with its latest status, which is polled while it is pending. */
function useLatestTransaction(initial: Transaction): Transaction {
  // Stays undefined until a poll has brought an answer.
  const [updated, setUpdated] = useState<Transaction>();
  // The state outlives a change of `initial`. If the screen moves from transaction A to B, the
  // stored answer for A has another key and is ignored.
  const isUpdated = updated && transactionKey(updated) === transactionKey(initial);
  // Judged by the newest known state. Once an answer is no longer pending, this turns false, the
  // effect runs again and polling ends.
  const isPending = transactionOutcome(isUpdated ? updated : initial) === 'pending';
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  // Polling needs a pending transaction, a focused screen and a connection. When one of them
  // changes, the cleanup of the previous run is called first, and polling starts afresh if all
  // three hold.
  useEffect(() => {
    if (!isPending || !isFocused || !isConnected) return;
    // Resolves to true when an answer was stored, even one that is still pending, and to false
    // when there was none or it came too late.
    const checkStatus = async (isWanted: () => boolean) => {
      const latest = await getTransaction(initial);
      // Asked after the await, because the effect may have ended while the request was running. A
      // late answer must neither replace the state nor reload the wallet.
      if (!latest || !isWanted()) return false;
      setUpdated(latest);
      // The amount of a refused withdrawal is in the wallet again.
      if (transactionOutcome(latest) !== 'pending') {
        // Runs for a success as well as for a failure, and is not awaited.
        refreshWallet();
        // The user sees the result here, so no toast is needed later.
        void processingPayouts.remove(String(initial.transaction_id));
      }
      return true;
    };
    // The returned function is the effect's cleanup, so it must be passed on to React.
    return retryWithBackoff(checkStatus, { every: POLL_INTERVAL });
  }, [initial, isPending, isFocused, isConnected]);
  // Fields of the answer win, and fields it lacks are kept. If `entry_fee` is 50 in `initial` and
  // absent from the answer, 50 stays.
  return isUpdated ? { ...initial, ...updated } : initial;
}

/**
 * A constant keeps the same identity on each render. A default of `{}` inside the component would
 * be a new `initial` each time and would restart the effect above.
 */
const noTransaction: Transaction = {};

export function TransactionDetails(props: DetailsProps) {
  const { navigation, userReducer, commonReducer } = props;
  // The params may be missing. The page then works with the empty transaction, and the other two
  // values are undefined.
  const {
    transaction: initial = noTransaction,
    balance,
    fromWithdraw,
  } = navigation.state.params ?? {};
  const transaction = useLatestTransaction(initial);
  const { top } = useInsets();
  // The fallback to an empty string lets `includes` and the pattern below run without a check.
  // Equality matches the plain 'TDS_deduction', whereas `includes` also accepts longer types that
  // contain it.
  const kind = transaction.transaction_type ?? '';
  const status = getStatusTexts(transaction);
  const isPending = transactionOutcome(transaction) === 'pending';
  // Limited to withdrawals, since the line about the refund would make no sense for a failed
  // transaction of another type.
  const isRefused = kind === 'Withdrawal' && transactionOutcome(transaction) === 'failed';

  // Shared by the withheld tax and the footer. Without a URL, a press does nothing.
  const showCertificate = () => {
    if (!transaction.tds_certificate_url) return;
    navigation.navigate('LeaguePdf', {
      pdf_link: transaction.tds_certificate_url,
      title: 'TDS Certificate',
    });
  };

  // The page is pulled up by the top inset, and the padding adds it again, so the banner can reach
  // behind the status bar. With an inset of 47, the content starts at 187 within the page, which
  // is 140 below the inset. The header comes after the scroll view so that it lies above it. The
  // overlay goes away by itself when a poll settles the transaction.
  return (
    <Screen header={null} maintenanceStatus={commonReducer.serverMaintenances}>
      <View style={[styles.page, { marginTop: -top }]}>
        <Scroll contentContainerStyle={[styles.content, { paddingTop: top + 140 }]}>
          {status && <StatusBanner texts={status} top={top} />}
          {kind === 'TDS_deduction' && (
            <Image
              source={require('../../imagesv2/wallet/tds-certificate.svg')}
              style={[styles.certificate, { top: top + 46 }]}
            />
          )}
          <View style={styles.card}>
            <TransactionCard
              transaction={transaction}
              balance={balance}
              disabledTouch
              noStatus="false"
              // Green is only for winnings, not for tax.
              textWhite={isTaxed(transaction) || kind === 'TDS_deduction'}
            />
            <TransactionIdRow transaction={transaction} />
            {kind.includes('TDS_deduction') && !!transaction.match_name && (
              <Line
                // The league whose winnings were taxed.
                text={` Won ₹${transaction.winning_amount_in_league ?? '-'} in ${transaction.match_name} Rs.${transaction.entry_fee ?? '-'} League `}
              />
            )}
            {isRefused && <Line text="The money has been refunded to your wallet." />}
          </View>
          {isTaxed(transaction) && transactionOutcome(transaction) === 'success' && (
            <WithheldTax transaction={transaction} onDownload={showCertificate} />
          )}
          {isPending && <PendingHelpList transactionType={kind} />}
          {/PERQS_(ADD|REMOVE)/.test(kind) && (
            <Pressable
              accessibilityRole="button"
              onPress={() => navigation.navigate('WhatArePerqs')}
              style={styles.link}
            >
              <TextView small style={{ color: palette.buttonGreen }}>
                {"Know more about PERQ's ➡️"}
              </TextView>
            </Pressable>
          )}
          <ContactCard
            transaction={transaction}
            user={userReducer.userData}
            navigation={navigation}
          />
        </Scroll>
        <TaxFooter transaction={transaction} navigation={navigation} onDownload={showCertificate} />
        <Header bgColor="transparent" style={[styles.header, { top }]}>
          <Left>
            <BackButton onPress={navigation.goBack} />
          </Left>
        </Header>
        {isPending && fromWithdraw && status && <PendingIntroOverlay texts={status} top={top} />}
      </View>
    </Screen>
  );
}

/**
 * The top border separates the text from the row above it in the card.
 */
const Line = ({ text }: { text: string }) => (
  <View style={styles.line}>
    <TextView extraSmall align="center" opacity={0.8}>
      {text}
    </TextView>
  </View>
);

/**
 * The certificate is positioned absolutely, so it takes no space in the column and adds no gap.
 * The header is just 50 wide, which leaves the area beside the back button free for touches on the
 * content.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  certificate: { position: 'absolute', alignSelf: 'center', width: 112, height: 80 },
  card: {
    ...card,
    overflow: 'hidden',
  },
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  header: { position: 'absolute', width: 50 },
  line: { padding: 12, borderTopWidth: 1, borderTopColor: palette.hairline },
});
