/*
 * Renders two rows for the bottom of a transaction's card: a fixed notice, and a button for the
 * certificate whose text, colour and handler all follow from one flag. Both share a hairline at
 * the top that separates them from the content above.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

export const TdsNotice = () => (
  <View style={styles.notice}>
    <TextView extraSmall align="center" lineHeight={16} style={{ color: '#EBC663' }}>
      ⚠️This TDS Certificate will be available in April and send to your registered email.
    </TextView>
  </View>
);

interface CertificateRowProps {
  isAvailable: boolean;
  onDownload: () => void;
  onMissing: () => void;
}

/**
 * The row stays pressable when there is no certificate: the press then goes to onMissing, so that
 * the caller can tell the user why nothing is downloaded.
 */
export function CertificateRow({ isAvailable, onDownload, onMissing }: CertificateRowProps) {
  const color = isAvailable ? '#24D587' : palette.quiet;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={isAvailable ? onDownload : onMissing}
      style={styles.row}
    >
      <Icon name={icons.download} width={20} height={20} fillColor={color} />
      <TextView small style={{ color }}>
        {isAvailable ? 'Download TDS Certificate' : 'TDS certificate available soon'}
      </TextView>
    </Pressable>
  );
}

const line = { borderTopWidth: 1, borderTopColor: palette.hairline };

const styles = StyleSheet.create({
  notice: { ...line, paddingVertical: 8, paddingHorizontal: 16 },
  row: {
    ...line,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
});
