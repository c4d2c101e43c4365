import { StyleSheet, View } from 'react-native';

import { loaderAnimation } from '../../../ui/animations/loaderAnimations';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { tickAnimation } from '../../../ui/animations/successAnimations';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface AccountVerifyStatusProps {
  showSuccessTick?: boolean;
  /** The name of the account type in the texts. */
  type?: string;
  /** True while the account is added, false while it is verified. */
  addAccount?: boolean;
  /** Replaces the default text. */
  description?: string;
}

export function AccountVerifyStatus(props: AccountVerifyStatusProps) {
  const { showSuccessTick, type = 'UPI ID', addAccount, description } = props;
  return (
    <LiveRegion style={styles.column}>
      <View style={styles.box}>
        {showSuccessTick ? (
          <LottieLoader source={tickAnimation} />
        ) : (
          <LottieLoader source={loaderAnimation} loop />
        )}
      </View>
      <TextView align="center" style={showSuccessTick && styles.green}>
        {showSuccessTick
          ? `${type} is verified!`
          : description || `${addAccount ? 'Adding' : 'Verifying'} your ${type}...`}
      </TextView>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  box: { width: 120, height: 120 },
  green: { color: palette.secondary },
});
