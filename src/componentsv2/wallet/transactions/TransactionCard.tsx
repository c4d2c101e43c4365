import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Transaction } from '../../../core/records/wallet';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { card } from '../../../ui/card';
import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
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
  /** Opens the details. */
  navigation?: Pick<Navigation, 'navigate'>;
  /** What the wallet held after it, for the details. */
  balance?: number;
  userId?: Id;
  disabledTouch?: boolean;
  /** "false" is the look of the screen that shows one transaction: no status, the time under the label. */
  noStatus?: 'false';
  /** The amount is white whatever the status, as in lists. */
  textWhite?: boolean;
  /** The tax of a withdrawal, which stands below it. */
  withdrawTDS?: boolean;
  /** Somebody wants the certificate, and there is none yet. */
  updateToastVisible?: (isVisible: boolean) => void;
  /** Brings the row with the certificate. */
  tdsDownloadAction?: () => void;
}

/** A row of the wallet's history. */
export const TransactionCard = memo(function TransactionCard(props: TransactionCardProps) {
  const { transaction, navigation, balance, userId, textWhite, withdrawTDS } = props;
  const showsGst = useSelector(
    ({ socialReducer }: RootState) => !!socialReducer.userProfile.gst_regulation_enabled,
  );
  const isDetailed = props.noStatus === 'false';
  const isTds = transaction.transaction_type === 'TDS_deduction';
  const entry = transactionEntry(transaction);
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

  // The details draw a box around it and what belongs to it.
  const style = [(!isDetailed || withdrawTDS) && styles.card, withdrawTDS && styles.tax];
  if (props.disabledTouch || !hasDetails(transaction)) return <View style={style}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => {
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
  // Its words stay whole beside the largest amounts, which wrap where a tax begins.
  label: { flex: 1, minWidth: 84 },
  below: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  status: { marginLeft: 'auto', marginRight: 20 },
});
