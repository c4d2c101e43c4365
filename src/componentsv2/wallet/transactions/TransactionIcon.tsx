/*
 * Turns the icon name that transactionTexts picks for a transaction into an image of 40 by 40
 * points. The Record type makes the compiler demand an image for each name, so a new name needs an
 * entry here too.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import { transactionIcon, type TransactionIconName } from './transactionTexts';

const icons: Record<TransactionIconName, number> = {
  joined: require('../../../imagesv2/wallet/joined.svg'),
  won: require('../../../imagesv2/wallet/won.svg'),
  refund: require('../../../imagesv2/wallet/refund.svg'),
  redeem: require('../../../imagesv2/wallet/redeem.svg'),
  shareAndEarn: require('../../../imagesv2/wallet/share-and-earn.svg'),
  tds: require('../../../imagesv2/wallet/tds.svg'),
  bonus: require('../../../imagesv2/wallet/bonus.svg'),
  deposit: require('../../../imagesv2/wallet/deposit.svg'),
  withdrawal: require('../../../imagesv2/wallet/withdrawal.svg'),
  expired: require('../../../imagesv2/wallet/bonus-expired.svg'),
};

const size = { width: 40, height: 40 };

/** Leaves an empty space for types without an icon, so that all labels are aligned. */
export function TransactionIcon({ transaction }: { transaction: Transaction }) {
  const icon = transactionIcon(transaction);
  if (!icon) return <View style={size} />;
  // The key makes React mount a new Image when the icon changes, instead of giving the old one
  // another source.
  return <Image key={icon} source={icons[icon]} style={size} />;
}
