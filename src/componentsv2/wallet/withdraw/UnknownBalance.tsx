import { StyleSheet, View } from 'react-native';

import { NotLoaded } from '../../../ui/NotLoaded';

interface UnknownBalanceProps {
  contentName: 'your balance' | 'your accounts';
  onRetry: () => void;
}

/** Shown if the balance or the accounts could not be loaded. */
export const UnknownBalance = ({ contentName, onRetry }: UnknownBalanceProps) => (
  <View style={styles.page}>
    <NotLoaded
      imageUrl={require('../../../imagesv2/wallet/not_enough_balance.svg')}
      width={200}
      height={180}
      contentName={contentName}
      onRetry={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
