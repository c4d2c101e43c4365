import { StyleSheet, View } from 'react-native';

import { NotLoaded } from '../../../ui/NotLoaded';

/** Stands in for the balance when it could not be loaded. */
export const UnknownBalance = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.page}>
    <NotLoaded
      imageUrl={require('../../../imagesv2/wallet/not_enough_balance.svg')}
      width={200}
      height={180}
      what="your balance"
      onRetry={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
