import type { ProfileScreenProps } from '../../shell/wrappers';
import { Container } from '../../ui/Container';
import { ScreenToast } from '../../ui/ScreenToast';
import { useHeadGround } from '../../ui/useHeadGround';
import { balanceColour } from './balance/balanceColour';
import { WalletScreen } from './WalletScreen';

/** The wallet as a page of its own. */
export function Wallet({ navigation }: ProfileScreenProps) {
  const { ground, onScroll } = useHeadGround(balanceColour, 195);
  return (
    <Container ground={ground}>
      <WalletScreen navigation={navigation} onScroll={onScroll} />
      <ScreenToast />
    </Container>
  );
}
