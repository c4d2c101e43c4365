import type { ProfileScreenProps } from '../../shell/wrappers';
import { Container } from '../../ui/Container';
import { ScreenToast } from '../../ui/ScreenToast';
import { WalletScreen } from './WalletScreen';

/** The wallet as a page of its own. */
export const Wallet = ({ navigation }: ProfileScreenProps) => (
  <Container>
    <WalletScreen navigation={navigation} />
    <ScreenToast />
  </Container>
);
