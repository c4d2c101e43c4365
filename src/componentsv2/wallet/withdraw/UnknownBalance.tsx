import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { TextView } from '../../../ui/TextView';

/** Stands in for the balance when it could not be loaded. */
export const UnknownBalance = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.page}>
    <EmptyState
      imageUrl={require('../../../imagesv2/wallet/not_enough_balance.svg')}
      width={200}
      height={180}
      description="We could not load your balance. Check your connection and try again."
    >
      <Button primary borderRadius={25} width={160} onPress={onRetry}>
        <TextView btnLight>TRY AGAIN</TextView>
      </Button>
    </EmptyState>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
