import { View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { TextView } from '../../../ui/TextView';
import { BubbleTooltip } from '../../../ui/tour/BubbleTooltip';
import { TransactionCard } from '../transactions/TransactionCard';

interface WithheldTaxProps {
  /** The withdrawal that was taxed. */
  transaction: Transaction;
  onDownload: () => void;
}

/** Shows the tax like a separate transaction. */
export function WithheldTax({ transaction, onDownload }: WithheldTaxProps) {
  const tip = useTimedFlag(4000);
  const tax: Transaction = {
    ...transaction,
    transaction_type: 'TDS_deduction',
    amount: transaction.tds_deducted,
  };

  return (
    <View>
      <TransactionCard
        transaction={tax}
        disabledTouch
        noStatus="false"
        textWhite
        withdrawTDS
        updateToastVisible={tip.begin}
        tdsDownloadAction={onDownload}
      />
      {tip.isOn && (
        <BubbleTooltip
          placement="bottom"
          style={{ position: 'absolute', bottom: 42, alignSelf: 'center', width: 250 }}
        >
          <TextView smallBold align="center" style={{ color: '#000' }}>
            TDS Certificate Unavailable
          </TextView>
          <TextView extraSmall align="center" style={{ color: '#000' }}>
            Your TDS certificate will be available soon. Please check back later.
          </TextView>
        </BubbleTooltip>
      )}
    </View>
  );
}
