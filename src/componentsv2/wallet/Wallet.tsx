import { StyleSheet, View } from 'react-native';

import type { ProfileScreenProps } from '../../shell/wrappers';
import { Container } from '../../ui/Container';
import { ScreenToast } from '../../ui/ScreenToast';
import { useInsets } from '../../ui/useInsets';
import { balanceColour } from './balance/balanceColour';
import { WalletScreen } from './WalletScreen';

/** The wallet as a page of its own. */
export function Wallet({ navigation }: ProfileScreenProps) {
  const { top } = useInsets();
  return (
    <Container>
      <View style={[styles.underBar, { top: -top, height: top }]} />
      <WalletScreen navigation={navigation} />
      <ScreenToast />
    </Container>
  );
}

const styles = StyleSheet.create({
  underBar: { position: 'absolute', left: 0, right: 0, backgroundColor: balanceColour },
});
