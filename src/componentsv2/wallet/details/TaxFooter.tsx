import { Pressable, StyleSheet, View } from 'react-native';

import type { Transaction } from '../../../core/records/wallet';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons, icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { isTaxed } from '../transactions/transactionTexts';
import { taxPolicy } from '../webPages';

interface TaxFooterProps {
  transaction: Transaction;
  navigation: Pick<Navigation, 'navigate'>;
  onDownload: () => void;
}

export function TaxFooter({ transaction, navigation, onDownload }: TaxFooterProps) {
  const isTax = transaction.transaction_type?.includes('TDS_deduction');
  if (!isTax && !isTaxed(transaction)) return null;

  return (
    <View style={styles.footer}>
      <Pressable
        accessibilityRole="button"
        onPress={() => navigation.navigate('StaticWebViewT', taxPolicy)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icon name={icons.infoIcon} width={20} height={20} fillColor={palette.yellow} />
        <TextView smallBold style={styles.know}>
          Know more about TDS Deduction
        </TextView>
        <Icon name={arrowIcons.arrowRight} width={20} height={20} />
      </Pressable>
      {isTax && (
        <Button
          primary
          disabled={!transaction.tds_certificate_url}
          label="DOWNLOAD TDS CERTIFICATE"
          onPress={onDownload}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 16, padding: 16, paddingTop: 8 },
  row: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: 'rgba(255,255,255,0.16)',
  },
  pressed: { backgroundColor: palette.lightforeground },
  know: { flex: 1, color: palette.yellow },
});
