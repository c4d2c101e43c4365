/*
 * Shows one transaction as a card, in a list or among its details. The noStatus prop chooses
 * between the two layouts, while the type of the transaction decides what else appears, such as
 * the notice for a tax deduction. The label and the amount get the same GST flag from the store,
 * so that they agree with each other. Pressing a card opens its details, unless touch is disabled
 * or the type has none.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Transaction } from '../../../core/records/wallet';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { CertificateRow, TdsNotice } from './TdsCertificateRow';
import { TransactionAmount } from './TransactionAmount';
import { TransactionIcon } from './TransactionIcon';
import {
  hasDetails,
  outcomeColors,
  transactionEntry,
  transactionLabel,
  transactionStatus,
  transactionTime,
} from './transactionTexts';

interface TransactionCardProps {
  transaction: Transaction;
  navigation?: Pick<Navigation, 'navigate'>;
  /** The wallet's balance after the transaction. Passed on to the details. */
  balance?: number;
  userId?: Id;
  disabledTouch?: boolean;
  /** "false" is the layout of the details: no status, and the time below the label. */
  noStatus?: 'false';
  /** Shows the amount in white instead of the colour of the status. */
  textWhite?: boolean;
  /** True for the tax that is shown below its withdrawal. */
  withdrawTDS?: boolean;
  /** Called if the user presses the certificate's row before there is a certificate. */
  updateToastVisible?: (isVisible: boolean) => void;
  /** Downloads the certificate. Its row is only shown with this prop. */
  tdsDownloadAction?: () => void;
}

/**
 * memo compares the props shallowly, so a changed transaction has to arrive as a new object to be
 * drawn again. The GST flag is not a prop, but its changes still get through because useSelector
 * subscribes to the store.
 */
export const TransactionCard = memo(function TransactionCard(props: TransactionCardProps) {
  const { transaction, navigation, balance, userId, textWhite, withdrawTDS } = props;
  const showsGst = useSelector(
    ({ socialReducer }: RootState) => !!socialReducer.userProfile.gst_regulation_enabled,
  );
  // A missing prop makes this false, so the layout of the list is the default.
  const isDetailed = props.noStatus === 'false';
  const isTds = transaction.transaction_type === 'TDS_deduction';
  const entry = transactionEntry(transaction);
  // Built once and placed in one of two spots: under the label in the details, or beside the
  // status in a list. The line with the withdrawn amount is left out if the amount is 0 or
  // missing. The "!!" matters for 0, which would otherwise be rendered as a bare number outside a
  // text, an error in React Native.
  const times = (
    <>
      <TransactionTime transaction={transaction} />
      {isTds && !!transaction.winning_amount_in_league && (
        <TextView extraSmall opacity={0.6} lineHeight={16} style={tabular}>
          Amount Withdrawn: {transaction.winning_amount_in_league}
        </TextView>
      )}
    </>
  );

  // The notice depends on a missing certificate URL, the certificate's row on tdsDownloadAction.
  // That row then uses the same URL to choose between the download and updateToastVisible(true).
  // The label is trimmed because some labels, such as " Deposit + GST", start with a space.
  const content = (
    <>
      <View style={[styles.row, isDetailed && styles.detailed]}>
        <TransactionIcon transaction={transaction} />
        <View style={styles.lines}>
          <View style={styles.line}>
            <View style={styles.label}>
              <TextView smallBold truncate2 lineHeight={20}>
                {transactionLabel(transaction, showsGst).trim()}
              </TextView>
              {entry && (
                <TextView extraSmall truncate opacity={0.6}>{`( ${entry.league} )`}</TextView>
              )}
              {isDetailed && times}
            </View>
            <TransactionAmount
              transaction={transaction}
              showsGst={showsGst}
              isDetailed={isDetailed}
              isWhite={textWhite}
            />
          </View>
          {!isDetailed && (
            <View style={styles.below}>
              {times}
              <TransactionStatusLabel transaction={transaction} />
            </View>
          )}
        </View>
      </View>
      {isTds && !transaction.tds_certificate_url && <TdsNotice />}
      {props.tdsDownloadAction && (
        <CertificateRow
          isAvailable={!!transaction.tds_certificate_url}
          onDownload={props.tdsDownloadAction}
          onMissing={() => props.updateToastVisible?.(true)}
        />
      )}
    </>
  );

  // The details render their own box around the card.
  const style = [(!isDetailed || withdrawTDS) && styles.card, withdrawTDS && styles.tax];
  // A card that can't be opened is a plain View, so it has no role of a button and no pressed
  // colour. A "Bonus" ends here even if touch is enabled.
  if (props.disabledTouch || !hasDetails(transaction)) return <View style={style}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => {
        // Without a navigation prop the press opens nothing, but the event is still sent.
        navigation?.navigate('TransactionDetails', { transaction, balance });
        callAllEvents('wallet_transaction_details', userId);
      }}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
});

const TransactionTime = ({ transaction }: { transaction: Transaction }) => (
  <TextView extraSmall opacity={0.6} lineHeight={16} style={tabular}>
    {transactionTime(transaction)}
  </TextView>
);

/**
 * Renders nothing if transactionStatus has no word, as for an "Expired" transaction without a
 * status. A failure stands out by its bold, larger font and not by its colour alone.
 */
function TransactionStatusLabel({ transaction }: { transaction: Transaction }) {
  const status = transactionStatus(transaction);
  if (!status) return null;
  const hasFailed = status.outcome === 'failed';
  return (
    <TextView
      extraSmall={!hasFailed}
      extraSmallBold={hasFailed}
      fontSize={hasFailed ? 13 : undefined}
      lineHeight={16}
      style={[styles.status, { color: outcomeColors[status.outcome] }]}
    >
      {status.word}
    </TextView>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    overflow: 'hidden',
  },
  tax: { borderWidth: 0.5, borderColor: '#0E5BCF' },
  pressed: { backgroundColor: palette.lightforeground },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, paddingRight: 8 },
  detailed: { paddingRight: 12 },
  lines: { flex: 1 },
  line: { flexDirection: 'row', gap: 8 },
  // Keeps the label readable beside the longest amounts, which wrap before the tax.
  label: { flex: 1, minWidth: 84 },
  below: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  status: { marginLeft: 'auto', marginRight: 20 },
});
