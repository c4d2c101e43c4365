import type { ProfileScreenProps } from '../../shell/wrappers';
import { Container } from '../../ui/Container';
import { ScreenToast } from '../../ui/ScreenToast';
import { useHeaderBackground } from '../../ui/useHeaderBackground';
import { balanceColour } from './balance/balanceColour';
import { WalletScreen } from './WalletScreen';

export function Wallet({ navigation }: ProfileScreenProps) {
  const { background, onScroll } = useHeaderBackground(balanceColour, 195);
  return (
    <Container background={background}>
      <WalletScreen navigation={navigation} onScroll={onScroll} />
      <ScreenToast />
    </Container>
  );
}
