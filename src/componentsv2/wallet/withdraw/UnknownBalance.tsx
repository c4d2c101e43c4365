import { StyleSheet, View } from 'react-native';

import { NotLoaded } from '../../../ui/NotLoaded';

interface UnknownBalanceProps {
  what: 'your balance' | 'your accounts';
  onRetry: () => void;
}

/** Stands in for the balance, or for where it can go, when that could not be loaded. */
export const UnknownBalance = ({ what, onRetry }: UnknownBalanceProps) => (
  <View style={styles.page}>
    <NotLoaded
      imageUrl={require('../../../imagesv2/wallet/not_enough_balance.svg')}
      width={200}
      height={180}
      what={what}
      onRetry={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
