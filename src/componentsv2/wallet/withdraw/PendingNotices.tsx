import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import type { Navigation } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

/** One withdrawal is pending, but the user can start another. */
export const PendingHint = () => (
  <View style={[styles.row, styles.hint]}>
    <Icon name={miscIcons.exclamation} width={24} height={24} fillColor={palette.ink} />
    <TextView extraSmall lineHeight={16} style={styles.text}>
      We suggest you to wait until the previous withdrawal is completed before initiating a new
      transaction.
    </TextView>
  </View>
);

interface PendingBannerProps {
  transaction: Transaction;
  navigation: Navigation;
}

/** New withdrawals are blocked until the pending ones are completed. */
export const PendingBanner = ({ transaction, navigation }: PendingBannerProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() =>
      navigation.navigate('TransactionDetails', {
        transaction: { ...transaction, updatedAt: transaction.createdAt },
        balance: transaction.total_amount,
      })
    }
    style={styles.row}
  >
    <Image source={require('../../../imagesv2/wallet/withdraw.svg')} style={styles.picture} />
    <View style={styles.words}>
      <TextView smallBold style={styles.dark}>
        Withdrawal already in progress
      </TextView>
      <TextView extraSmall lineHeight={16} style={styles.dark}>
        Please wait for the previous withdrawal to complete to initiate a new transaction
      </TextView>
    </View>
    <Icon name={arrowIcons.arrowRight} width={24} height={24} fillColor={palette.ink} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: palette.yellow,
  },
  hint: { borderRadius: 12 },
  picture: { width: 56, height: 56 },
  words: { flex: 1, gap: 4 },
  text: { flex: 1, color: palette.ink },
  dark: { color: palette.ink },
});
